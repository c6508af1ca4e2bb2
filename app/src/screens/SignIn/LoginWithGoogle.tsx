/*
 * Wires the Google button to the login: a press runs the mutation from
 * `useOneTapSigninOrFallback`, while a one-tap success is handed to `useVendorLogin`.
 */
import { useInitLoginWith } from "./providerCalls"
import { SignInWithGoogle } from "./SignInWithGoogle"
import { useOneTapSigninOrFallback } from "./useOneTapSigninOrFallback"
import { useVendorLogin } from "./useVendorIdentity"

export const LoginWithGoogle = () => {
  const { mutate, isLoading } = useOneTapSigninOrFallback(useInitLoginWith())
  const login = useVendorLogin("google")
  return <SignInWithGoogle onPress={mutate} isSubmitting={isLoading} onOneTapSuccess={login} />
}
