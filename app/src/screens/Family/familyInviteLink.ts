import { DYNAMIC_LINKS } from "@/navigation/deepLinks"
import { BuildEnv } from "@/platform/start/buildEnv"

/** What the QR code says: it opens the app where the invitation is answered. */
export const getFamilyInviteLink = (token: string) =>
  `${BuildEnv.APP_SCHEME}://${BuildEnv.DYNAMIC_LINK_HOST}${DYNAMIC_LINKS.INVITATION}?lookup=${encodeURIComponent(token)}`
