import { File, Paths } from "expo-file-system"

import type { StoredFile } from "./storedFiles.types"

/** In the cache folder: backups leave it out, and the system may clear it. */
const fileOf = (name: string) => new File(Paths.cache, name)

const describe = (file: File): StoredFile | undefined =>
  file.exists ? { size: file.size, md5: file.md5 ?? "", uri: file.uri } : undefined

export const findStoredFile = async (name: string) => describe(fileOf(name))

/** Replaces a file of the same name. */
export const downloadToStore = async (
  address: string,
  name: string,
  headers?: Record<string, string>,
) => describe(await File.downloadFileAsync(address, fileOf(name), { headers, idempotent: true }))

export const removeStoredFile = async (name: string) => {
  const file = fileOf(name)
  if (file.exists) file.delete()
}

export const readStoredText = (uri: string) => new File(uri).text()
