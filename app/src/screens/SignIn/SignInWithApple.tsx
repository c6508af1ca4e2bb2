/*
 * Runs the Apple sign-in behind a button: a press asks the platform for an identity and hands it
 * to the caller's callback, which decides what it is used for. `useAppleButton` keeps the busy
 * state and the failure modals but draws no button, so a caller can render the modals in another
 * place. `SignInWithApple` joins both, and `LoginWithApple` uses it for the login.
 */
import { useState } from "react"

import { type AppleIdentity, requestAppleIdentity } from "@/platform/identity/appleSignIn"

import {
  getLoginFailure,
  type ProviderFailure,
  type Purpose,
  useProviderFailure,
} from "./providerFailures"
import { SignInButton, type SignInButtonProps } from "./SignInButton"
import { useVendorLogin } from "./useVendorIdentity"

interface AppleButtonProps {
  successCallback: (identity: AppleIdentity) => Promise<void>
  /** Called first on every press. */
  onPress?: () => void
  getFailure?: (error: unknown) => ProviderFailure
  purpose?: Purpose
}

/** The press handler of an Apple button, and the modals that show the result. */
export const useAppleButton = ({
  successCallback,
  onPress,
  getFailure = getLoginFailure,
  purpose,
}: AppleButtonProps) => {
  const [isSubmitting, setIsSubmitting] = useState(false)
  const { show, modals } = useProviderFailure("apple", { purpose })

  const press = async () => {
    onPress?.()
    setIsSubmitting(true)
    try {
      const identity = await requestAppleIdentity()
      // Without an identity the press ends quietly, with neither the callback nor a failure modal.
      if (identity) await successCallback(identity)
    } catch (error) {
      show(getFailure(error))
    }
    // Reached after an error too, as the catch block doesn't throw it again; otherwise the button
    // would stay busy.
    setIsSubmitting(false)
  }

  return { press, isSubmitting, modals }
}

type Look = Pick<SignInButtonProps, "variant" | "actionLabel">

export const SignInWithApple = ({
  successCallback,
  onPress,
  getFailure,
  purpose,
  ...look
}: AppleButtonProps & Look) => {
  const { press, isSubmitting, modals } = useAppleButton({
    successCallback,
    onPress,
    getFailure,
    purpose,
  })
  return (
    <>
      <SignInButton {...look} provider="apple" isSubmitting={isSubmitting} onPress={press} />
      {modals}
    </>
  )
}

export const LoginWithApple = () => {
  const login = useVendorLogin("apple")
  return <SignInWithApple successCallback={({ identityToken }) => login(identityToken)} />
}
