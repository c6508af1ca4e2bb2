/*
 * Exchanges an identity token from the phone for a session, by sign-in or by sign-up. A sign-in
 * goes through useProviderEntrance, since the account may exist without this provider; a sign-up
 * opens the session directly, so an answer without tokens or user makes it reject.
 */
import { useWhenInFront } from "@/api/http/screenFocus"
import { navigate } from "@/navigation/navigate"
import { useAppStore } from "@/store/hooks"

import { useSignupWithVendor, useVendorSignin, type VendorProvider } from "./providerCalls"
import { useHandle2FASuccess } from "./useHandle2FASuccess"
import { useProviderEntrance } from "./useProviderEntrance"

/** Signs in with a token from the provider's service on the phone. */
export const useVendorLogin = (provider: VendorProvider) => {
  const whenInFront = useWhenInFront()
  const { mutateAsync: signIn } = useVendorSignin(provider)
  const enter = useProviderEntrance(provider)

  return async (identityToken: string) => {
    const { data } = await whenInFront(signIn({ identityToken }))
    // True for Google alone; use2FALogin reads it from the draft to pick the Google call over the
    // page call.
    const vendorMethod = provider === "google"
    await enter(data, { providerToken: identityToken, vendorMethod }, navigate)
  }
}

interface VendorIdentity {
  identityToken: string
  givenName: string
  familyName: string
}

export const useVendorSignup = (provider: VendorProvider) => {
  const store = useAppStore()
  const whenInFront = useWhenInFront()
  const { mutateAsync: signUp } = useSignupWithVendor(provider)
  const openSession = useHandle2FASuccess()

  return async (identity: VendorIdentity) => {
    // Read at the call, so the newsletter choice and locale are the current ones.
    const { signupForm, localization } = store.getState()
    const { data } = await whenInFront(
      signUp({
        ...identity,
        newsLetter: signupForm.newsletterAgreed,
        locale: localization.locale,
      }),
    )
    await openSession(data, provider)
  }
}
