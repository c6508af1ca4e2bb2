import { openableScheme } from "../page/addressScheme"

/**
 * The page gets a window of its own, for the app has to remember what it has begun. That window hands
 * its return link to the one that opened it, which it therefore has to know.
 */
export const openProviderPage = async (address: string) =>
  /^https?:$/.test(openableScheme(address) ?? "") && window.open(address, "_blank") !== null
