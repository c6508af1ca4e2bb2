import { canOpenAddress, openAddress } from "../page/linking"

/**
 * Opens the page of a sign-in provider; it leads back to the app by a link. Answers whether the page
 * could be opened.
 */
export const openProviderPage = async (address: string) =>
  (await canOpenAddress(address)) && openAddress(address)
