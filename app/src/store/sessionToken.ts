import { secureStorage } from "@/platform/identity/secureStorage"
import { captureException } from "@/platform/vendors/crashReporting"
import { protectSecret } from "@/platform/vendors/crashReportPrivacy"

const KEY = "token"

let kept: string | null | undefined
let lastWrite: Promise<void> = Promise.resolve()

/** Reads the access token, which is kept out of ordinary storage and of backups. */
export const readSessionToken = async () => {
  try {
    kept = await secureStorage.getItem(KEY)
    protectSecret(KEY, kept)
    return kept
  } catch (error) {
    captureException(error)
    return null
  }
}

/** Stores or removes the token. Calls are carried out in their order. */
export const writeSessionToken = (token: string | null) => {
  if (token === kept) return
  kept = token
  protectSecret(KEY, token)
  lastWrite = lastWrite
    .then(() => (token ? secureStorage.setItem(KEY, token) : secureStorage.removeItem(KEY)))
    .catch(captureException)
}
