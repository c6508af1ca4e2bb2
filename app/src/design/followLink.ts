import { openableScheme } from "@/platform/page/addressScheme"
import { openAddress } from "@/platform/page/linking"

/** Opens the address inside the app if it leads there; returns whether it does. */
type InAppLinkHandler = (address: string) => boolean

let openScreen: InAppLinkHandler = () => false

/** Sets how links into the app are opened. Navigation calls it at start-up. */
export const setInAppLinkHandler = (handler: InAppLinkHandler) => {
  openScreen = handler
}

/** Other addresses could start programs. */
const FOLLOWED_SCHEMES = ["https:", "http:", "mailto:", "tel:", "sms:"]

/** Opens a link found in a text: inside the app if it leads there, else outside. */
export const followLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  return FOLLOWED_SCHEMES.includes(openableScheme(address) ?? "") && openAddress(address)
}

/** Opens a link outside the app, but only if it leads to a web page. */
export const followWebLink = async (address: string): Promise<boolean> => {
  if (openScreen(address)) return true
  return ["https:", "http:"].includes(openableScheme(address) ?? "") && openAddress(address)
}
