import { Directory, File, Paths } from "expo-file-system"
import { shareAsync } from "expo-sharing"
import { Platform, Share } from "react-native"

export interface SharedPicture {
  address: string
  headers?: Record<string, string>
  fileName: string
  message: string
}

/**
 * Other apps may read the copy long after the sheet has closed: it is only deleted before the next
 * one.
 */
const createEmptyFolder = () => {
  const folder = new Directory(Paths.cache, "shared")
  if (folder.exists) folder.delete()
  folder.create()
  return folder
}

/** Shares a picture through the system's share sheet. */
export const sharePicture = async ({ address, headers, fileName, message }: SharedPicture) => {
  const file = new File(createEmptyFolder(), fileName)
  await File.downloadFileAsync(address, file, { headers })
  // Android's own sheet takes texts only.
  if (Platform.OS === "ios") await Share.share({ url: file.uri, message })
  else await shareAsync(file.uri, { mimeType: "image/*", dialogTitle: message })
}
