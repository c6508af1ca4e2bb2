import { openableScheme } from "@/platform/page/addressScheme"
import { openAddress } from "@/platform/page/linking"

/** Opens the address inside the app if it leads there; returns whether it does. */
type InAppLinkHandler = (address: string) => boolean

let openScreen: InAppLinkHandler = () => false

/** Sets how links into the app are opened. Navigation calls it at start-up. */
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

/** Opens a link outside the app, but only if it leads to a web page. */
export const followWebLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  return ["https:", "http:"].includes(openableScheme(address) ?? "") && openAddress(address)
}
