import * as SecureStore from "expo-secure-store"

import type { KeyValueStorage } from "../device/keyValueStorage.types"

// A token is also read in the background, when the phone is locked again. No backup takes it along.
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** What the app keeps encrypted on the device: credentials and tokens. */
export const secureStorage: KeyValueStorage = {
  getItem: key => SecureStore.getItemAsync(key, OPTIONS),
  setItem: (key, value) => SecureStore.setItemAsync(key, value, OPTIONS),
  removeItem: key => SecureStore.deleteItemAsync(key, OPTIONS),
}
