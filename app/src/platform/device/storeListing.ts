/*
 * Opens the app's page in the platform's store, or does nothing if the address can't be opened.
 */
import { Platform } from "react-native"
import { canOpenAddress, openAddress } from "../page/linking"
import { BuildEnv } from "../start/buildEnv"

const ADDRESS = Platform.select({
  ios: BuildEnv.APP_STORE_URL,
  default: BuildEnv.PLAY_STORE_URL,
})

/** Where the user gets the newest version. */
export const openStoreListing = async () => {
  if (await canOpenAddress(ADDRESS)) await openAddress(ADDRESS)
}
