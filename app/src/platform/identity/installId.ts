import * as SecureStore from "expo-secure-store"

import { getUuid } from "./crypto"

const KEY = "installId"
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }

const readOrCreate = () => {
  try {
    const stored = SecureStore.getItem(KEY, OPTIONS)
    if (stored) return stored
  } catch {
    // An unreadable entry counts as absent.
  }
  const id = getUuid()
  // Without storage the id lasts as long as the app runs.
  SecureStore.setItemAsync(KEY, id, OPTIONS).catch(() => {})
  return id
}

let installId: string | undefined

/** A random id that this installation keeps. */
export const getInstallId = () => {
  installId ??= readOrCreate()
  return installId
}
