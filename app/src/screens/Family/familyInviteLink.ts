import { DYNAMIC_LINKS } from "@/navigation/deepLinks"
import { BuildEnv } from "@/platform/start/buildEnv"

/** The link in the QR code, which opens the invitation in the app. */
export const getFamilyInviteLink = (token: string) =>
  `${BuildEnv.APP_SCHEME}://${BuildEnv.DYNAMIC_LINK_HOST}${DYNAMIC_LINKS.INVITATION}?lookup=${encodeURIComponent(token)}`
