/*
 * Hides Apple sign-in in browsers; requesting it anyway throws an error.
 */
import type { AppleIdentity } from "./appleSignIn"

export const OFFERS_APPLE = false

export const requestAppleIdentity = async (): Promise<AppleIdentity | undefined> => {
  throw new Error("Browsers have no Apple sheet")
}
