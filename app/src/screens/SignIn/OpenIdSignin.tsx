/*
 * Ends a sign-in that left the app for a provider's page and came back by a link. On its first
 * effect the screen takes the stored verifier, picks one of three ways by `purpose` and sends the
 * link and the verifier with the matching mutation. Login and signup pass the answer on to the
 * hook that continues from there, while attach refreshes the user query and leaves. A failure on
 * any way ends in the modals of `useProviderFailure`, and closing them leaves the screen too.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"

import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import type { RedirectAnswer } from "@/api/session/signUp"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { canGoBack, goBack, navigate, replace } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppStore } from "@/store/hooks"
import { OpenIdCreators } from "@/store/slices/openId"

import {
  useFinishAttachWith,
  useFinishLoginWith,
  useFinishSignupWith,
  type VendorProvider,
} from "./providerCalls"
import {
  getLoginFailure,
  getSignupFailure,
  type Purpose,
  useProviderFailure,
} from "./providerFailures"
import { useHandle2FASuccess } from "./useHandle2FASuccess"
import { useProviderEntrance } from "./useProviderEntrance"

export interface OpenIdSigninParams {
  /** The link by which the provider returned to the app. */
  redirectUrl: string
  provider: VendorProvider
  purpose: Purpose
}

/**
 * Falls back to the login when there is no screen to go back to.
 */
const leave = () => (canGoBack() ? goBack() : navigate(ANONYMOUS_STACK.LOGIN))

type Finish = (answer: RedirectAnswer) => Promise<void>

const useLogin = (provider: VendorProvider): Finish => {
  const whenInFront = useWhenInFront()
  const { mutateAsync: finish } = useFinishLoginWith()
  const enter = useProviderEntrance(provider)

  return async answer => {
    const { data } = await whenInFront(finish(answer))
    const { providerToken = "", vendorMethod } = data
    // Replaces this screen, which has nothing to do any more.
    await enter(data, { providerToken, vendorMethod }, replace)
  }
}

const useSignup = (provider: VendorProvider): Finish => {
  const whenInFront = useWhenInFront()
  const { mutateAsync: finish } = useFinishSignupWith()
  const openSession = useHandle2FASuccess()
  const store = useAppStore()

  return async answer => {
    // Read at the moment of the call and not subscribed to, so the value is current and a change
    // doesn't render the screen again.
    const { newsletterAgreed: newsLetter } = store.getState().signupForm
    const { data } = await whenInFront(finish({ ...answer, newsLetter }))
    await openSession(data, provider)
  }
}

const useAttach = (): Finish => {
  const whenInFront = useWhenInFront()
  const { mutateAsync: finish } = useFinishAttachWith()
  const client = useQueryClient()

  return async answer => {
    await whenInFront(finish(answer))
    // Not awaited, so leaving doesn't wait for the user detail to be fetched again.
    void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
    leave()
  }
}

/** Returns the stored verifier and removes it, as it is only valid once. */
const useTakeVerifier = () => {
  const store = useAppStore()
  return (provider: string) => {
    // Must be read before the dispatch below, which overwrites both values.
    const stored = store.getState().openId
    store.dispatch(OpenIdCreators.prepareRedirection({ codeVerifier: "", provider: null }))
    // A verifier made for another provider counts as none: with "apple" stored and "google" asked
    // for, the result is empty, and the stored one is gone all the same.
    return stored.provider === provider ? stored.codeVerifier : ""
  }
}

/** Finishes a sign-in through a provider's page. */
const OpenIdSignin = () => {
  const {
    redirectUrl = "",
    provider = "google",
    purpose = "authorize",
  } = useScreenParams(ANONYMOUS_STACK.OPENID_SIGNIN)
  const { show, modals } = useProviderFailure(provider, { purpose, onClose: leave })
  const takeVerifier = useTakeVerifier()
  const login = useLogin(provider)
  const signup = useSignup(provider)
  const attach = useAttach()
  const hasStarted = useRef(false)

  const finish = async () => {
    // Taken before the check, so a link that is refused uses up the verifier as well.
    const codeVerifier = takeVerifier(provider)
    // Only a link that the app is waiting for is used, as anybody can send one.
    if (!redirectUrl || !codeVerifier) return show("failed")
    const ways: Record<string, [Finish, typeof getLoginFailure]> = {
      signup: [signup, getSignupFailure],
      attach: [attach, getSignupFailure],
    }
    // A purpose without an entry, such as the default "authorize", is a login.
    const [way, getFailure] = ways[purpose] ?? [login, getLoginFailure]
    const answer = {
      provider,
      codeVerifier,
      redirectUrl: redirectUrl.replace("qelhub://", "https://"),
    }
    // Also catches what fails after the request, such as opening the session.
    await way(answer).catch(error => show(getFailure(error)))
  }

  // Without a dependency list the effect runs after each render, and the ref lets only the first
  // run through. A second run would find the verifier gone and show a failure.
  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    void finish()
  })

  return (
    <Stack grow align="center" justify="center">
      <Loader />
      {modals}
    </Stack>
  )
}

export default OpenIdSignin
