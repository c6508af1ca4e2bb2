import { openableScheme } from "../page/addressScheme"

/**
 * Opens the page in a window of its own, so that the app keeps its state. That window passes the
 * return link to `window.opener`, so it has to keep it.
 */
export const openProviderPage = async (address: string) =>
  /^https?:$/.test(openableScheme(address) ?? "") && window.open(address, "_blank") !== null
