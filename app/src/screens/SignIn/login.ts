/*
 * Signs a user in with e-mail and password, from the form to the session. `useLoginForm` tidies
 * the address and calls `useSignIn`, which sends the request and looks at the answer. With tokens
 * and a user the session is opened; otherwise the account data go to the store and the code screen
 * follows. Errors travel back to the form, which restores the values and shows a text at the
 * password.
 */
import { useMutation } from "@tanstack/react-query"
import { useForm, useWatch } from "react-hook-form"
import { useTranslation } from "react-i18next"
import { TOLD_BY_SCREEN } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { auth, type SignInResult } from "@/api/session/auth"
import { storeCredentials } from "@/api/session/credentials"
import { navigateWithKeyboard } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { setSentryUser } from "@/platform/vendors/crashReporting"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { hasLoggedOnceCreators } from "@/store/slices/hasLoggedOnce"
import { signupFormCreator } from "@/store/slices/signupForm"
import { userCreators } from "@/store/slices/user"

import { EMAIL_PATTERN } from "./emailField"
import { getFailureText } from "./failures"
import { useHandle2FASuccess } from "./useHandle2FASuccess"

interface LoginValues {
  email: string
  password: string
}

export const useLogin = () =>
  useMutation({ mutationKey: ["1FALogin"], mutationFn: auth.login, meta: TOLD_BY_SCREEN })

/** Stores the account data that the code screen needs. */
export const useRequestSecondFactor = () => {
  const dispatch = useAppDispatch()
  return (answer: SignInResult, { email, password }: LoginValues) => {
    const { id, firstName, phone = "" } = answer
    // The address in the answer wins, and the typed one is used only if there is none.
    const account = { id, firstName, phone, email: answer.email ?? email }
    dispatch(userCreators.setLoginData(account))
    dispatch(AuthCreators.authLogin(account))
    // Removes a provider that was declined before, which must not be attached now.
    dispatch(signupFormCreator.addProviderData({ email, phone, providerToken: "" }))
    dispatch(signupFormCreator.addFormPassword(password))
    // Comes last, so that the code screen finds the data in the store when it opens.
    navigateWithKeyboard(ANONYMOUS_STACK.VERIFICATION_CODE_SCREEN)
  }
}

export const useSignIn = () => {
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  const { mutateAsync: login } = useLogin()
  const openSession = useHandle2FASuccess()
  const requestSecondFactor = useRequestSecondFactor()

  return async (values: LoginValues, onAccepted?: () => void) => {
    const { data } = await whenInFront(login(values))
    // The id is read from the user if the answer has one, and otherwise from its top level, where
    // `requestSecondFactor` reads it too.
    const id = data.appUser?.id ?? data.id
    if (id) setSentryUser(id)
    // Runs once the login request has succeeded, before the session or the code screen. The form
    // uses it to empty its fields.
    onAccepted?.()
    dispatch(hasLoggedOnceCreators.setValue(true))
    // Awaited, so if storing fails, neither the session nor the code screen is opened and the
    // caller gets the error.
    await storeCredentials(values)
    // Both parts are needed: tokens without a user still lead to the code screen.
    if (data.tokens && data.appUser) await openSession(data, "qel")
    else requestSecondFactor(data, values)
  }
}

export const useLoginForm = () => {
  const { t } = useTranslation()
  // Only the value of the first render counts, as the form keeps its initial defaults.
  const knownEmail = useAppSelector(state => state.user.data.email)
  const form = useForm<LoginValues>({
    mode: "onTouched",
    defaultValues: { email: knownEmail ?? "", password: "" },
  })
  const signIn = useSignIn()
  const [email, password] = useWatch({ control: form.control, name: ["email", "password"] })

  const submit = form.handleSubmit(async ({ email: typed, password }) => {
    const values = { email: typed.trim().toLowerCase(), password }
    try {
      await signIn(values, () => form.reset({ email: "", password: "" }))
    } catch (error) {
      // The fields may have been emptied by `onAccepted` already, so the values are put back. This
      // must come before `setError`, because a reset also removes errors.
      form.reset(values)
      const message = t(getFailureText(error, "FORM.ERRORS.LOGIN.PASSWORD"))
      form.setError("password", { type: "server", message })
    }
  })

  return {
    form,
    submit,
    // Not the form's own state, which stays invalid after a refused password.
    canSubmit: EMAIL_PATTERN.test(email) && !!password,
  }
}
