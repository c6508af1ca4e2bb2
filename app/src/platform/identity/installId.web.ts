/*
 * Keeps one random id in the browser's local storage and in memory.
 */
import { getUuid } from "./crypto"

const KEY = "installId"

let installId: string | undefined

export const getInstallId = () => {
  installId ??= localStorage.getItem(KEY) ?? getUuid()
  localStorage.setItem(KEY, installId)
  return installId
}
