import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppDispatch, useAppStore } from "@/store/hooks"
import { signupFormCreator } from "@/store/signupForm"

import { useSignupWithVendor, useVendorSignin, type VendorProvider } from "./providerCalls"
import { EmailInUse } from "./providerFailures"
import { useHandle2FASuccess } from "./useHandle2FASuccess"

/** Signs in with a token of the provider's own service. */
export const useVendorLogin = (provider: VendorProvider) => {
  const dispatch = useAppDispatch()
  const { mutateAsync: signIn } = useVendorSignin(provider)
  const openSession = useHandle2FASuccess()

  return async (identityToken: string) => {
    const { data } = await signIn({ identityToken })
    if (data.tokens) return openSession(data, provider)
    const { email = "", phone } = data
    if (!phone) throw new EmailInUse()
    const vendorMethod = provider === "google"
    dispatch(
      signupFormCreator.addProviderData({
        email,
        phone,
        provider,
        providerToken: identityToken,
        vendorMethod,
      }),
    )
    navigate(ANONYMOUS_STACK.ATTACH_SUGGESTION_SCREEN)
  }
}

interface VendorIdentity {
  identityToken: string
  givenName: string
  familyName: string
}

export const useVendorSignup = (provider: VendorProvider) => {
  const store = useAppStore()
  const { mutateAsync: signUp } = useSignupWithVendor(provider)
  const openSession = useHandle2FASuccess()

  return async (identity: VendorIdentity) => {
    const { signupForm, localization } = store.getState()
    const { data } = await signUp({
      ...identity,
      newsLetter: signupForm.newsletterAgreed,
      locale: localization.locale,
    })
    await openSession(data, provider)
  }
}
