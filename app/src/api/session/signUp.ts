/*
 * Signs users up through an outside provider: either in two steps, where the `codeVerifier` from
 * the first goes back with the second, or in one with an identity token.
 */
import { httpGet, httpPost } from "../http/mainClient"
import { path } from "../http/paths"
import type { SignInResult } from "./auth"

export interface RedirectAnswer {
  provider: string
  redirectUrl: string
  codeVerifier: string
}

export interface VendorSignup {
  identityToken: string
  provider: string
  givenName: string
  familyName: string
  newsLetter: boolean
  locale: string
}

export const initSignUp = ({ provider }: { provider: string }) =>
  httpGet<{ authorizationUrl: string; codeVerifier: string }>({
    url: path`/apifo/signup/endpoint/${provider}`,
  })

/**
 * `provider` goes into the path and is left out of the body.
 */
export const finishSignUp = ({
  provider,
  ...data
}: RedirectAnswer & Pick<VendorSignup, "newsLetter">) =>
  httpPost<SignInResult>({ url: path`/apifo/signup/finalize/${provider}`, params: { data } })

export const signupWithVendor = (data: VendorSignup) =>
  httpPost<SignInResult>({ url: "/apifo/signup/vendor", params: { data } })
