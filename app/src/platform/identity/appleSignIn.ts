/*
 * Signs the user in with Apple and reduces the outcome to three cases: an identity, undefined when
 * there is nothing to go on with, or a thrown error for other failures. The sheet comes first, as
 * its user id is needed to ask for the credential's state.
 */
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from "expo-apple-authentication"
import { Platform } from "react-native"

export interface AppleIdentity {
  identityToken: string
  givenName: string
  familyName: string
}

/** Whether to offer it: only iPhones do. */
export const OFFERS_APPLE = Platform.OS === "ios"

const CLOSED = ["1001", "ERR_REQUEST_CANCELED"]

const isClosedByUser = (error: unknown) =>
  error instanceof Error && "code" in error && CLOSED.includes(String(error.code))

/**
 * Shows Apple's sign-in sheet. Undefined if the user closes it or the identity isn't authorized.
 */
export const requestAppleIdentity = async (): Promise<AppleIdentity | undefined> => {
  try {
    const { user, identityToken, fullName } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    })
    const state = await getCredentialStateAsync(user)
    if (state !== AppleAuthenticationCredentialState.AUTHORIZED || !identityToken) return undefined
    const { givenName, familyName } = fullName ?? {}
    // Apple sends the name only when the user first authorizes the app; later sign-ins give empty
    // strings.
    return { identityToken, givenName: givenName ?? "", familyName: familyName ?? "" }
  } catch (error) {
    if (isClosedByUser(error)) return undefined
    throw error
  }
}
