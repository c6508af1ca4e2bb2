/*
 * Hooks for signing in, signing up and attaching an identity with a provider. The redirect way
 * takes two calls, one to begin and one to finish after the browser has returned; the way with an
 * identity token takes one. Successful sign-ups are also logged, whichever way they took. Failures
 * are marked as told by the screen, so a screen that uses these hooks has to show them.
 */
import { useMutation } from "@tanstack/react-query"

import { logSignup } from "@/analytics/accountEvents"
import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import { auth, type SignInResult } from "@/api/session/auth"
import { finishSignUp, initSignUp, signupWithVendor, type VendorSignup } from "@/api/session/signUp"

export type VendorProvider = "google" | "apple"

/**
 * Without an `appUser` the sign-up is still logged, just with undefined user fields. The logging
 * isn't awaited, so it doesn't hold up the mutation.
 */
const tellSignup = ({ data: { appUser } }: { data: SignInResult }, method: string) => {
  const { id: userId, email, phone, firstName: name } = appUser ?? {}
  void logSignup({ method }, { userId, email, phone, name })
}

// By redirect: the provider's page opens in the browser and returns by a link.

export const useInitLoginWith = () =>
  useMutation({ mutationFn: auth.initSignIn, meta: TOLD_BY_SCREEN })

export const useFinishLoginWith = () =>
  useMutation({ mutationFn: auth.finishSignIn, meta: TOLD_BY_SCREEN })

export const useInitSignupWith = () => useMutation({ mutationFn: initSignUp, meta: TOLD_BY_SCREEN })

export const useFinishSignupWith = () =>
  useMutation({
    mutationFn: finishSignUp,
    meta: TOLD_BY_SCREEN,
    // This hook isn't bound to a provider, so the name comes from the variables of the call.
    onSuccess: (answer, { provider }) => tellSignup(answer, provider),
  })

export const useInitAttachWith = () =>
  useMutationCall({ mutationFn: auth.initAttach, meta: TOLD_BY_SCREEN })

export const useFinishAttachWith = () =>
  useMutationCall({ mutationFn: auth.finishAttach, meta: TOLD_BY_SCREEN })

// With an identity token from the provider's service on the phone.

export const useVendorSignin = (provider: VendorProvider) =>
  useMutation({
    mutationFn: ({ identityToken }: { identityToken: string }) =>
      auth.vendorSignin({ identityToken, provider }),
    meta: TOLD_BY_SCREEN,
  })

export const useSignupWithVendor = (provider: VendorProvider) =>
  useMutation({
    // The hook's provider is set after the spread, so it is the one that counts.
    mutationFn: (identity: Omit<VendorSignup, "provider">) =>
      signupWithVendor({ ...identity, provider }),
    meta: TOLD_BY_SCREEN,
    onSuccess: answer => tellSignup(answer, provider),
  })

/**
 * The names may be missing or null and are passed on as they are.
 */
interface AttachedIdentity {
  identityToken: string
  givenName?: string | null
  familyName?: string | null
}

export const useAttachWithVendor = (provider: VendorProvider) =>
  useMutationCall({
    mutationFn: (identity: AttachedIdentity) => auth.attachWithVendor({ ...identity, provider }),
    meta: TOLD_BY_SCREEN,
  })
