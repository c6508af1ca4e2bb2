import Constants from "expo-constants"
import * as Updates from "expo-updates"

/** Only signed updates are accepted, so a build without a certificate doesn't look for any. */
export const canUpdateScript =
  Updates.isEnabled && Constants.expoConfig?.extra?.hasSignedUpdates === true

export const checkForUpdate = async () =>
  canUpdateScript && (await Updates.checkForUpdateAsync()).isAvailable

export const fetchUpdate = async () => canUpdateScript && (await Updates.fetchUpdateAsync()).isNew

/** Restarts the app with the downloaded script. A plain reload would start the old one. */
export const applyUpdate = () => Updates.reloadAsync()
