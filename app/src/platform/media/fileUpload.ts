import { File, UploadType } from "expo-file-system"
import { assertStored } from "./transferStatus"

export type LocalFile = { size: number; type: string; name?: string }

export type Transfer = {
  uri: string
  /** Accepts one PUT of the file. */
  address: string
  type: string
  onProgress: (sentBytes: number, expectedBytes: number) => void
}

export const readLocalFile = async (uri: string): Promise<LocalFile> => {
  const file = new File(uri)
  if (!file.exists) throw new Error(`No file at ${uri}`)
  return { size: file.size, type: file.type, name: file.name }
}

/** Goes on while the app is in the background. Any answer but a success is an error. */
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
