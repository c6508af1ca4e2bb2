import { File, Paths } from "expo-file-system"
import { shareAsync } from "expo-sharing"
import { Platform, Share } from "react-native"

export interface SharedPicture {
  address: string
  headers?: Record<string, string>
  /** Of the copy that is handed on. */
  fileName: string
  message: string
}

/** Hands a picture to the system's share sheet. The copy made for it goes with the sheet. */
export const sharePicture = async ({ address, headers, fileName, message }: SharedPicture) => {
  const file = new File(Paths.cache, fileName)
  try {
    await File.downloadFileAsync(address, file, { headers, idempotent: true })
    // Android's own sheet takes texts only.
    if (Platform.OS === "ios") await Share.share({ url: file.uri, message })
    else await shareAsync(file.uri, { mimeType: "image/*", dialogTitle: message })
  } finally {
    if (file.exists) file.delete()
  }
}
