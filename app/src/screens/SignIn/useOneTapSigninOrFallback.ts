/*
 * Starts a provider sign-in on one of two paths. Google is asked first for an identity on the
 * phone; when that is unavailable, and for any other provider, init fetches a page address and
 * verifier that go to onRedirect. The loading flag covers both waits.
 */
import type { UseMutationResult } from "@tanstack/react-query"
import { useState } from "react"

import type { ApiResponse } from "@/api/http/http"
import { useWhenInFront } from "@/api/http/screenFocus"
import { type GoogleIdentity, requestGoogleIdentity } from "@/platform/identity/googleSignIn"

import type { VendorProvider } from "./providerCalls"

export interface ProviderPage {
  authorizationUrl: string
  codeVerifier: string
}

export type StartSignIn = (
  provider: VendorProvider,
  onOneTap: (identity: GoogleIdentity) => void,
  onRedirect: (page: ProviderPage) => void,
  onError: (error: unknown) => void,
) => Promise<void>

type Init = Pick<
  UseMutationResult<ApiResponse<ProviderPage>, unknown, { provider: string }>,
  "mutateAsync" | "isPending"
>

/** Signs in with an account of the phone if possible, or else through the provider's page. */
export const useOneTapSigninOrFallback = (init: Init, onSettled?: () => void) => {
  const [isTapping, setIsTapping] = useState(false)
  const whenInFront = useWhenInFront()

  const requestIdentity = async () => {
    setIsTapping(true)
    const answer = await requestGoogleIdentity()
    setIsTapping(false)
    return answer
  }

  const mutate: StartSignIn = async (provider, onOneTap, onRedirect, onError) => {
    // "unavailable" also stands in for the answer of providers other than Google, which leads them
    // straight to the page.
    const answer = provider === "google" ? await requestIdentity() : "unavailable"
    // Cancelling ends it silently: no callback runs, not even onSettled.
    if (answer === "cancelled") return
    if (answer !== "unavailable") return onOneTap(answer)
    // onSettled belongs to this path alone; a one-tap answer has returned before it.
    await whenInFront(init.mutateAsync({ provider })).then(({ data }) => onRedirect(data), onError)
    onSettled?.()
  }

  return { mutate, isLoading: isTapping || init.isPending }
}
