/*
 * Takes the email address of a new user and lets the sign-up go on once the server has accepted
 * it. A submit normalizes the address and sends it to the check; success stores it in the
 * signupForm slice and opens the password step, while failure puts an error on the field and stays
 * here.
 */
import { useForm, useWatch } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { useWhenInFront } from "@/api/http/screenFocus"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { pushNoDismiss } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppDispatch } from "@/store/hooks"
import { signupFormCreator } from "@/store/slices/signupForm"

import { EMAIL_FIELD, EMAIL_PATTERN } from "./emailField"
import { getServerTrouble } from "./failures"
import { SignUpStep } from "./SignUpStep"
import { useCheckEmail } from "./signUp"
import { submitOnReturn } from "./submitOnReturn"

export const EmailForm = () => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  const { mutateAsync: checkEmail } = useCheckEmail()
  const { control, handleSubmit, setError, formState } = useForm({
    mode: "onTouched",
    defaultValues: { email: "" },
  })
  // Watched so that the next button's readiness is worked out again on each keystroke.
  const typed = useWatch({ control, name: "email" })

  const submit = handleSubmit(async values => {
    const email = values.email.trim().toLowerCase()
    try {
      await whenInFront(checkEmail({ email }))
    } catch (error) {
      // A failure that getServerTrouble doesn't recognize is shown as an address already in use.
      // Returning here skips the store and the next step.
      return setError("email", { type: getServerTrouble(error) ?? "EMAIL_ALREADY_USED" })
    }
    dispatch(signupFormCreator.addFormEmail(email))
    pushNoDismiss(ANONYMOUS_STACK.REGISTER, { step: "pass" })
  })

  return (
    <SignUpStep
      title={t("AUTH.SIGN_UP.EMAIL_TITLE")}
      // Not the form's own state, as an address can be sent again after a failed check.
      isReady={EMAIL_PATTERN.test(typed)}
      isSubmitting={formState.isSubmitting}
      onNext={submit}
    >
      <TextInputForm
        {...EMAIL_FIELD}
        control={control}
        name="email"
        label={t("AUTH.SIGN_UP.FORM_EMAIL")}
        placeholder={t("FORM.EMAIL_PLACEHOLDER")}
        rules={{
          required: true,
          validate: { INCORRECT_EMAIL_FORMAT: value => EMAIL_PATTERN.test(value) },
        }}
        autoFocus
        returnKeyType="next"
        {...submitOnReturn(submit, formState.isSubmitting)}
      />
    </SignUpStep>
  )
}
