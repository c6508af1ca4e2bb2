/*
 * Turns the server's answer to a sign-in into an open session: it first drops what a different
 * former user left, then writes user, bearer, credentials and tokens, and only then marks the app
 * as logged in. Device enrolment starts afterwards on its own, and an account without completed
 * onboarding goes on to openWaitingInvitation.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import { useTranslation } from "react-i18next"
import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import { USER_SCENARIOS } from "@/api/scenarios"
import { auth, type SignInResult } from "@/api/session/auth"
import { setBearers } from "@/api/session/bearers"
import {
  clearCredentials,
  enrichWithJWTExp,
  getCredentials,
  storeCredentials,
} from "@/api/session/credentials"
import { TOKENS_QUERY_KEYS, type TokensEntry } from "@/api/session/tokens"
import type { AppUser } from "@/domain/user"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppStore } from "@/store/hooks"
import { resetAll } from "@/store/resetAll"
import { AuthCreators } from "@/store/slices/auth"
import { signupFormCreator } from "@/store/slices/signupForm"
import { userCreators } from "@/store/slices/user"
import type { AppStore } from "@/store/store"

import { openWaitingInvitation } from "./openWaitingInvitation"

/** How an account signs in; "qel" is e-mail and password. */
export type SignInProvider = "qel" | "apple" | "google"

/** The server accepted the sign-in, but its answer lacks data for the session. */
class IncompleteSessionError extends Error {
  override name = "IncompleteSessionError"
  readonly status = 500
}

/**
 * Ignores case, and two missing addresses count as the same, since null and undefined both become
 * undefined.
 */
const isSameAddress = (one?: string | null, other?: string | null) =>
  one?.toLowerCase() === other?.toLowerCase()

/** Removes the data of the previous user, if that was another one. */
const forgetFormerUser = async (store: AppStore, client: QueryClient, { id, email }: AppUser) => {
  // With no earlier session user, or the same id signing in again, nothing is removed.
  const { sessionUserId } = store.getState().user
  if (!sessionUserId || sessionUserId === id) return
  store.dispatch(resetAll())
  client.getQueryCache().clear()
  // Credentials survive when they already carry the new user's address, even though the id
  // differs.
  const stored = await getCredentials()
  if (!isSameAddress(stored.email, email)) await clearCredentials()
}

/**
 * Opens the session after a sign-in or sign-up. The app then shows its signed-in screens and clears
 * the sign-up draft, so read what you need from it before.
 */
export const useHandle2FASuccess = () => {
  const client = useQueryClient()
  const store = useAppStore()
  const { t } = useTranslation()
  const prepare = useMutationCall({ mutationFn: auth.prepareTouchId, meta: TOLD_BY_SCREEN })
  const enroll = useMutationCall({ mutationFn: auth.enrollTouchId, meta: TOLD_BY_SCREEN })

  const enrollDevice = async (email = "") => {
    const { enrollTouchId } = await import("./touchId")
    await enrollTouchId(email, prepare.mutateAsync, enroll.mutateAsync, t)
  }

  return async ({ tokens, appUser }: SignInResult, provider: SignInProvider) => {
    // Checked before anything is changed, so an incomplete answer leaves the former session data
    // alone.
    if (!tokens?.jwt || !appUser) throw new IncompleteSessionError()
    const { dispatch } = store
    await forgetFormerUser(store, client, appUser)

    // One matching scenario is enough; a missing list counts as not onboarded.
    const hasCompletedOnboarding = USER_SCENARIOS.some(mark => appUser.scenarios?.includes(mark))
    dispatch(userCreators.userSuccess(appUser))
    dispatch(userCreators.setSessionUser(appUser.id))
    setBearers(tokens.jwt)
    const { refreshToken } = tokens
    await storeCredentials({ refreshFetchTime: Date.now(), provider, refreshToken })
    client.setQueryData<TokensEntry>(TOKENS_QUERY_KEYS, { data: enrichWithJWTExp(tokens) })
    // Comes after bearer, credentials and token entry, so the screens that open on it find them in
    // place.
    dispatch(AuthCreators.authLogin({ token: tokens.jwt, isLogged: true, hasCompletedOnboarding }))
    dispatch(signupFormCreator.reset())

    // Not awaited, so enrolment neither delays the sign-in nor makes it fail; its errors are only
    // reported.
    if (appUser.locale === "fr") enrollDevice(appUser.email).catch(captureException)
    if (!hasCompletedOnboarding) await openWaitingInvitation(client)
  }
}
