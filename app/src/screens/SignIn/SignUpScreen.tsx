/*
 * Shows one step of the sign-up, chosen by the `step` parameter and starting with the first name.
 * The steps share this route, so going on means opening it again with another step.
 */
import { type ComponentType, lazy } from "react"

import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { loadPatiently } from "@/navigation/loadPatiently"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { EmailForm } from "./EmailForm"
import { FirstnameForm } from "./FirstnameForm"
import { PasswordForm } from "./PasswordForm"

/**
 * `PasswordForm` imports the same module ahead of time, so both paths have to change together.
 */
const PhoneForm = lazy(() => loadPatiently(() => import("./phone/PhoneForm")))

const STEPS = {
  firstName: FirstnameForm,
  email: EmailForm,
  pass: PasswordForm,
  phone: PhoneForm,
} satisfies Record<string, ComponentType>

export type SignUpStep = keyof typeof STEPS

const SignUpScreen = () => {
  const { step = "firstName" } = useScreenParams(ANONYMOUS_STACK.REGISTER)
  const Step = STEPS[step]
  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, margin: 16 }}>
      <Step />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default SignUpScreen
