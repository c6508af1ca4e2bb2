import type { GoogleAnswer } from "./googleSignIn"

/** Browsers sign in through Google's page. */
export const requestGoogleIdentity = async (): Promise<GoogleAnswer> => "unavailable"
