import Constants from "expo-constants"
import * as Updates from "expo-updates"

/** Without a signature nobody can tell where a script comes from: such builds look for none. */
export const canUpdateScript =
  Updates.isEnabled && Constants.expoConfig?.extra?.hasSignedUpdates === true

export const checkForUpdate = async () =>
  canUpdateScript && (await Updates.checkForUpdateAsync()).isAvailable

export const fetchUpdate = async () => canUpdateScript && (await Updates.fetchUpdateAsync()).isNew

/** Starts the app with the script that was fetched; a plain reload would take the former one. */
export const applyUpdate = () => Updates.reloadAsync()
