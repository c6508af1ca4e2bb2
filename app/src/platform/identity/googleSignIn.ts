import { GoogleSignin, isSuccessResponse } from "@react-native-google-signin/google-signin"

import { BuildEnv } from "../start/buildEnv"

export interface GoogleIdentity {
  idToken: string
  givenName: string
  familyName: string
}

/** "unavailable": this phone can't, or Google gave no token; the browser still can. */
export type GoogleAnswer = GoogleIdentity | "cancelled" | "unavailable"

/** Shows Google's sheet with the accounts of this phone. */
export const requestGoogleIdentity = async (): Promise<GoogleAnswer> => {
  try {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false })
    GoogleSignin.configure({ webClientId: BuildEnv.GOOGLE_WEB_CLIENT_ID })
    const answer = await GoogleSignin.signIn()
    if (!isSuccessResponse(answer)) return "cancelled"
    const { idToken, user } = answer.data
    if (!idToken) return "unavailable"
    return { idToken, givenName: user.givenName ?? "", familyName: user.familyName ?? "" }
  } catch {
    return "unavailable"
  }
}
