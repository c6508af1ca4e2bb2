import { logStartSignup } from "@/analytics/accountEvents"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"

import { leaveSheet } from "../shared/leaveSheet"
import { SignInButton, type SignInButtonProps } from "./SignInButton"

/** The way into the sign-up by e-mail. `onPress` closes the sheet that it stands in. */
export const SignUpWithQel = ({
  variant,
  onPress,
}: Pick<SignInButtonProps, "variant" | "onPress">) => (
  <SignInButton
    provider="qel"
    variant={variant}
    onPress={() => {
      void logStartSignup({ method: "email" })
      leaveSheet(onPress, () => navigate(ANONYMOUS_STACK.REGISTER, { step: "firstName" }))
    }}
  />
)
