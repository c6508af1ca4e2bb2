import { openAddress } from "@/platform/page/linking"

/** Answers whether the address led to a screen of the app. */
type InAppLinkHandler = (address: string) => boolean

let openScreen: InAppLinkHandler = () => false

/** Navigation, which knows the app's own links, gives its handler at start-up. */
export const setInAppLinkHandler = (handler: InAppLinkHandler) => {
  openScreen = handler
}

/** Follows a link found in a text: into the app, or else out of it. */
export const followLink = async (address: string): Promise<boolean> =>
  openScreen(address) || openAddress(address)
