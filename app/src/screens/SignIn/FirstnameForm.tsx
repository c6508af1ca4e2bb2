/*
 * Asks for the first name and leads on to the email step of the sign-up. Valid input is trimmed
 * and put in the signupForm slice before the next step is pushed, so that step finds it there.
 */
import { useRef } from "react"
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"
import type { TextInput } from "react-native"

import { TextInputForm } from "@/design/inputs/TextInputForm"
import { pushNoDismiss } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppDispatch } from "@/store/hooks"
import { signupFormCreator } from "@/store/slices/signupForm"

import { NAME_FIELD } from "../shared/nameField"
import { useFocusField } from "../shared/useFocusField"
import { SignUpStep } from "./SignUpStep"
import { submitOnReturn } from "./submitOnReturn"

/**
 * Used both as the name of the validation rule, which the form library reports as the error's
 * type, and as the end of a translation key. Changing it means changing the translations too.
 */
const LOOKS_LIKE_EMAIL = "FIRSTNAME_INCLUDE_@"

export const FirstnameForm = () => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  // Validates on each change, so an "@" is reported while typing and not first on submit.
  const { control, handleSubmit, formState } = useForm({
    mode: "onChange",
    defaultValues: { firstName: "" },
  })
  const field = useRef<TextInput>(null)
  useFocusField(field)

  const submit = handleSubmit(({ firstName }) => {
    dispatch(signupFormCreator.addFormName(firstName.trim()))
    pushNoDismiss(ANONYMOUS_STACK.REGISTER, { step: "email" })
  })

  return (
    <SignUpStep
      title={t("AUTH.SIGN_UP.FIRSTNAME_TITLE")}
      isReady={formState.isValid}
      isSubmitting={formState.isSubmitting}
      onNext={submit}
    >
      <TextInputForm
        {...NAME_FIELD}
        ref={field}
        control={control}
        name="firstName"
        label={t("AUTH.SIGN_UP.FORM_FIRSTNAME")}
        placeholder={t("AUTH.SIGN_UP.FIRSTNAME_PLACEHOLDER")}
        rules={{
          ...NAME_FIELD.rules,
          validate: { [LOOKS_LIKE_EMAIL]: value => !value.includes("@") },
        }}
        errorMessage={error => {
          // No error gives an empty message. Failures other than the "@" rule share the text for a
          // required field.
          if (!error) return ""
          return t(
            error.type === LOOKS_LIKE_EMAIL
              ? `AUTH.SIGN_UP.ERRORS.${LOOKS_LIKE_EMAIL}`
              : "FORM.HOOK_FORMS_ERROR.required",
          )
        }}
        autoComplete="given-name"
        textContentType="givenName"
        returnKeyType="next"
        {...submitOnReturn(submit, formState.isSubmitting)}
      />
    </SignUpStep>
  )
}
