import { canOpenAddress, openAddress } from "../page/linking"

/**
 * Opens the page of a sign-in provider, which leads back to the app by a link. Returns whether it
 * could be opened.
 */
export const openProviderPage = async (address: string) =>
  (await canOpenAddress(address)) && openAddress(address)
