import { SignInButton, type SignInButtonProps } from "./SignInButton"
import { type GoogleButtonProps, useGoogleButton } from "./useGoogleButton"

type Look = Pick<SignInButtonProps, "variant" | "isSubmitting" | "actionLabel">

/**
 * A Google button with its modals. Inside a sheet use `useGoogleButton`, and render the modals
 * beside the sheet.
 */
export const SignInWithGoogle = ({
  onPress,
  onOneTapSuccess,
  getFailure,
  purpose,
  ...look
}: GoogleButtonProps & Look) => {
  const { press, modals } = useGoogleButton({ onPress, onOneTapSuccess, getFailure, purpose })
  return (
    <>
      <SignInButton {...look} provider="google" onPress={press} />
      {modals}
    </>
  )
}
