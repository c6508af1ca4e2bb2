/** Completes addresses that begin with "/": a phone has no page, so a local build names the host. */
export const PAGE_ORIGIN = process.env.EXPO_PUBLIC_ORIGIN ?? ""
