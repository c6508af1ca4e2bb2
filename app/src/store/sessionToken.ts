import { secureStorage } from "@/platform/identity/secureStorage"
import { captureException } from "@/platform/vendors/crashReporting"
import { protectSecret } from "@/platform/vendors/crashReportPrivacy"

const KEY = "token"

let kept: string | null | undefined
let lastWrite: Promise<void> = Promise.resolve()

/** The access token stays out of ordinary storage and of backups. */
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

/** Keeps a changed token, or removes it, in the order of the calls. */
export const writeSessionToken = (token: string | null) => {
  if (token === kept) return
  kept = token
  protectSecret(KEY, token)
  lastWrite = lastWrite
    .then(() => (token ? secureStorage.setItem(KEY, token) : secureStorage.removeItem(KEY)))
    .catch(captureException)
}
