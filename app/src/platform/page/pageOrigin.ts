/** The origin for addresses that begin with "/". Phones have no page, so local builds set it. */
export const PAGE_ORIGIN = process.env.EXPO_PUBLIC_ORIGIN ?? ""
