/*
 * Hands each call straight to AsyncStorage, so values are strings, a missing key reads as null,
 * and failures reject to the caller.
 */
import AsyncStorage from "@react-native-async-storage/async-storage"

import type { KeyValueStorage } from "./keyValueStorage.types"

/** Unencrypted storage on the device. */
export const keyValueStorage: KeyValueStorage & { clear: () => Promise<void> } = {
  getItem: key => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: key => AsyncStorage.removeItem(key),
  clear: () => AsyncStorage.clear(),
}
