import { File, UploadType } from "expo-file-system"
import { assertStored } from "./transferStatus"

export type LocalFile = { size: number; type: string; name?: string }

export type Transfer = {
  uri: string
  /** Where the file is sent to, with a single PUT. */
  address: string
  type: string
  onProgress: (sentBytes: number, expectedBytes: number) => void
}

export const readLocalFile = async (uri: string): Promise<LocalFile> => {
  const file = new File(uri)
  if (!file.exists) throw new Error(`No file at ${uri}`)
  return { size: file.size, type: file.type, name: file.name }
}

/** Uploads a file, also while the app is in the background. Throws unless the server accepts it. */
export const transferFile = async ({ uri, address, type, onProgress }: Transfer) => {
  const upload = new File(uri).upload(address, {
    httpMethod: "PUT",
    uploadType: UploadType.BINARY_CONTENT,
    sessionType: "background",
    headers: { "Content-Type": type },
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  })
  const { status } = await upload.catch(cause => {
    throw new Error("Network Error", { cause })
  })
  assertStored(status)
}
