/*
 * Reads and uploads files in the browser, where `fetch` turns an address into a blob. The upload
 * itself uses XMLHttpRequest, as `fetch` has no event for the bytes sent so far.
 */
import type { LocalFile, Transfer } from "./fileUpload"
import { assertStored } from "./transferStatus"

const readBlob = async (uri: string) => (await fetch(uri)).blob()

/** Reads a picked file, of which only the address is left. */
export const readLocalFile = async (uri: string): Promise<LocalFile> => {
  const { size, type } = await readBlob(uri)
  return { size, type }
}

export const transferFile = async ({ uri, address, type, onProgress }: Transfer) => {
  const file = await readBlob(uri)
  const status = await new Promise<number>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open("PUT", address)
    request.setRequestHeader("Content-Type", type)
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total)
    // Fires for a 404 or 500 too, so judging the status is left to `assertStored`.
    request.onload = () => resolve(request.status)
    request.onerror = () => reject(new Error("Network Error"))
    request.send(file)
  })
  assertStored(status)
}
