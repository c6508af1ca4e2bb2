import { openableScheme } from "@/platform/page/addressScheme"
import { openAddress } from "@/platform/page/linking"

/** Answers whether the address led to a screen of the app. */
type InAppLinkHandler = (address: string) => boolean

let openScreen: InAppLinkHandler = () => false

/** Navigation, which knows the app's own links, gives its handler at start-up. */
export const setInAppLinkHandler = (handler: InAppLinkHandler) => {
  openScreen = handler
}

/** Texts lead to pages, letters and calls; other addresses would start programs. */
const FOLLOWED_SCHEMES = ["https:", "http:", "mailto:", "tel:", "sms:"]

/** Follows a link found in a text: into the app, or else out of it. */
export const followLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  return FOLLOWED_SCHEMES.includes(openableScheme(address) ?? "") && openAddress(address)
}

/** The same, but out of the app to pages alone: nothing is dialled or written. */
export const followWebLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  return ["https:", "http:"].includes(openableScheme(address) ?? "") && openAddress(address)
}
