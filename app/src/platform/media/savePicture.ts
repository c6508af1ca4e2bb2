import { File, Paths } from "expo-file-system"

import { getUuid } from "../identity/crypto"

export interface SavedPicture {
  address: string
  headers?: Record<string, string>
}

// The old interface alone saves without the right to read.
const loadLibrary = () => import("expo-media-library/legacy")

/** Answers whether pictures may be added to the phone's photos, and asks for it when that is open. */
export const mayTakePictures = async () => {
  const { getPermissionsAsync, requestPermissionsAsync } = await loadLibrary()
  const isWriteOnly = true
  if ((await getPermissionsAsync(isWriteOnly)).granted) return true
  return (await requestPermissionsAsync(isWriteOnly)).granted
}

/** Adds a picture to the phone's photos. The sender of its address has no say in the file's name. */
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
