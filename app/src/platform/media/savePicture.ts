import { File, Paths } from "expo-file-system"

import { getUuid } from "../identity/crypto"

export interface SavedPicture {
  address: string
  headers?: Record<string, string>
}

// Only the older interface can save without the permission to read.
const loadLibrary = () => import("expo-media-library/legacy")

/**
 * Returns whether the app may add to the phone's photos, and asks the user if that isn't decided.
 */
export const mayTakePictures = async () => {
  const { getPermissionsAsync, requestPermissionsAsync } = await loadLibrary()
  const isWriteOnly = true
  if ((await getPermissionsAsync(isWriteOnly)).granted) return true
  return (await requestPermissionsAsync(isWriteOnly)).granted
}

/** Adds a picture to the phone's photos, under a name that doesn't depend on its address. */
export const savePicture = async ({ address, headers }: SavedPicture) => {
  const { saveToLibraryAsync } = await loadLibrary()
  const file = new File(Paths.cache, `${getUuid()}.png`)
  try {
    await File.downloadFileAsync(address, file, { headers })
    await saveToLibraryAsync(file.uri)
  } finally {
    if (file.exists) file.delete()
  }
}
