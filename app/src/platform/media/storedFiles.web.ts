/*
 * Keeps downloaded files in memory, each as a blob address with its size and MD5, in one map by
 * name. A download replaces the entry of the same name, and the address then serves for reading.
 */
import { md5 } from "@noble/hashes/legacy.js"

import type { StoredFile } from "./storedFiles.types"

/** A browser has no such folder: the files are kept until the page is closed. */
const files = new Map<string, StoredFile>()

/**
 * Padding keeps two digits per byte: 10 becomes "0a", not "a".
 */
const toHex = (bytes: Uint8Array) =>
  Array.from(bytes, byte => byte.toString(16).padStart(2, "0")).join("")

export const findStoredFile = async (name: string) => files.get(name)

export const removeStoredFile = async (name: string) => {
  const file = files.get(name)
  // A blob stays in memory as long as its address isn't revoked.
  if (file) URL.revokeObjectURL(file.uri)
  files.delete(name)
}

export const downloadToStore = async (
  address: string,
  name: string,
  headers?: Record<string, string>,
) => {
  const answer = await fetch(address, { headers, cache: "no-cache" })
  if (!answer.ok) throw new Error(`${name} was answered with ${answer.status}`)
  const content = await answer.blob()
  // Comes after the new content has arrived, so a failed download leaves the old file in place.
  await removeStoredFile(name)
  const file: StoredFile = {
    size: content.size,
    md5: toHex(md5(new Uint8Array(await content.arrayBuffer()))),
    uri: URL.createObjectURL(content),
  }
  files.set(name, file)
  return file
}

export const readStoredText = async (uri: string) => (await fetch(uri)).text()
