/*
 * Asks for the password of a new account and decides how the sign-up goes on. The checked rules
 * feed both the list under the field and the next button, and the submit handler tests the
 * password once more. An accepted password goes to the store first. Then either the phone step is
 * opened, or the account is created at once from the values in the store.
 */
import { useEffect } from "react"
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"
import { Platform } from "react-native"

import { TextInputForm } from "@/design/inputs/TextInputForm"
import { usePopup } from "@/design/overlays/Popup"
import { pushNoDismiss } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { signupFormCreator } from "@/store/slices/signupForm"

import { PassRulesBlock } from "./PassRulesBlock"
import { isPasswordComplete, useCheckPasswordRules } from "./passwordRules"
import { SignUpStep } from "./SignUpStep"
import { useSignupWithoutPhone } from "./signUp"
import { submitOnReturn } from "./submitOnReturn"

/** Accounts in this language use a phone as second factor. */
const LOCALE_WITH_PHONE = "fr"

const useSubmit = () => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  const { getState, dispatch } = useAppStore()
  const { signUp, isCreated } = useSignupWithoutPhone()

  const submit = async (password: string) => {
    // Done on both ways, as the navigation to the phone step passes only the name of the step and
    // not the password.
    dispatch(signupFormCreator.addFormPassword(password))
    const { signupForm, localization } = getState()
    // A missing or empty locale counts as "fr" and leads to the phone step, while "en" creates the
    // account right here.
    const locale = localization.locale || LOCALE_WITH_PHONE
    if (locale === LOCALE_WITH_PHONE)
      return pushNoDismiss(ANONYMOUS_STACK.REGISTER, { step: "phone" })
    try {
      await signUp({
        email: signupForm.email,
        firstName: signupForm.name,
        password,
        newsLetter: signupForm.newsletterAgreed,
        survey: signupForm.surveyAgreed,
        locale,
      })
    } catch {
      // The error ends here, so the form keeps its value and the user can press the button again.
      showPopup(t("FORM.ERRORS.COMMON"), "error")
    }
  }
  return { submit, isCreated }
}

/** Loads the phone step, which is large, while the user types the password. */
const usePrefetchedPhoneStep = () => {
  const locale = useAppSelector(({ localization }) => localization.locale)
  useEffect(() => {
    // A failed prefetch is ignored, because `SignUpScreen` imports the same module when the step
    // is shown. Without a locale nothing is prefetched, and the step is loaded at that point.
    if (locale === LOCALE_WITH_PHONE) import("./phone/PhoneForm").catch(() => {})
  }, [locale])
}

export const PasswordForm = () => {
  const { t } = useTranslation()
  const form = useForm({ defaultValues: { pass: "" } })
  const { isSubmitting } = form.formState
  const rules = useCheckPasswordRules(form)
  const { submit, isCreated } = useSubmit()
  usePrefetchedPhoneStep()

  // The test is repeated here because the return key is wired to this handler too and doesn't
  // depend on `isReady`. Returning the promise of `submit` keeps `isSubmitting` true until the
  // request has ended.
  const next = form.handleSubmit(({ pass }) =>
    isPasswordComplete(pass) ? submit(pass) : form.setError("pass", { type: "rules" }),
  )

  return (
    <SignUpStep
      title={t("AUTH.SIGN_UP.PASS_TITLE")}
      isReady={Object.values(rules).every(Boolean)}
      isSubmitting={isSubmitting}
      onNext={next}
    >
      <TextInputForm
        control={form.control}
        name="pass"
        label={t("AUTH.SIGN_UP.FORM_PASS")}
        placeholder={t("AUTH.SIGN_UP.PASS_PLACEHOLDER")}
        rules={{ required: true }}
        errorMessage={error => (error ? t("FORM.ERRORS.REGISTER.PASSWORD") : "")}
        secureTextEntry
        testID="passwordInput"
        // The account already exists with this password.
        editable={!isCreated}
        autoFocus
        autoCapitalize="none"
        autoComplete="new-password"
        textContentType={Platform.OS === "ios" ? "oneTimeCode" : "newPassword"}
        returnKeyType="send"
        {...submitOnReturn(next, isSubmitting)}
      />
      <PassRulesBlock passwordRulesState={rules} />
    </SignUpStep>
  )
}
