/*
 * Draws the e-mail button, which logs the start of a sign-up and then opens its first step.
 */
import { logStartSignup } from "@/analytics/accountEvents"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"

import { leaveSheet } from "../shared/leaveSheet"
import { SignInButton, type SignInButtonProps } from "./SignInButton"

/** Starts the sign-up by e-mail. `onPress` closes the sheet around the button. */
export const SignUpWithQel = ({
  variant,
  onPress,
}: Pick<SignInButtonProps, "variant" | "onPress">) => (
  <SignInButton
    provider="qel"
    variant={variant}
    onPress={() => {
      // Not awaited, so the navigation doesn't wait for the logging.
      void logStartSignup({ method: "email" })
      // The navigation is passed as a callback, which leaves its timing to `leaveSheet`.
      leaveSheet(onPress, () => navigate(ANONYMOUS_STACK.REGISTER, { step: "firstName" }))
    }}
  />
)
