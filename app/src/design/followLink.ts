import { openableScheme } from "@/platform/page/addressScheme"
import { openAddress } from "@/platform/page/linking"

/** Answers whether the address led to a screen of the app. */
type InAppLinkHandler = (address: string) => boolean

let openScreen: InAppLinkHandler = () => false

/** Navigation, which knows the app's own links, gives its handler at start-up. */
export const setInAppLinkHandler = (handler: InAppLinkHandler) => {
  openScreen = handler
}

/** Files of the device, and what Android would start within an app. */
const REFUSED_SCHEMES = ["file:", "intent:", "content:"]

/** Follows a link found in a text: into the app, or else to whatever the system has for it. */
export const followLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  const scheme = openableScheme(address)
  return !!scheme && !REFUSED_SCHEMES.includes(scheme) && openAddress(address)
}

/** The same, but out of the app to pages alone: nothing is dialled or written. */
export const followWebLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  return ["https:", "http:"].includes(openableScheme(address) ?? "") && openAddress(address)
}
