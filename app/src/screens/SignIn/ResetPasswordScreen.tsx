/*
 * Sets a new password with the help of a code from an e-mail. The address comes from the screen's
 * parameters and is added to the two form values for the request. Success leads to the
 * confirmation screen, while a failed request is shown at the code field. The list of rules
 * follows the typed password, but the button stays enabled, so the submit handler is what holds
 * back an incomplete one.
 */
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { useWhenInFront } from "@/api/http/screenFocus"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { PassRulesBlock } from "./PassRulesBlock"
import { getResetFailure, useResetPassword } from "./passwordReset"
import { isPasswordComplete, useCheckResetPasswordRules } from "./passwordRules"
import { submitOnReturn } from "./submitOnReturn"

const ResetPasswordScreen = () => {
  const { t } = useTranslation()
  const { email = "" } = useScreenParams(ANONYMOUS_STACK.RESET_PASSWORD_SCREEN)
  const whenInFront = useWhenInFront()
  const { mutateAsync: resetPassword } = useResetPassword()
  // The field names are also keys of the request, since `submit` spreads the form values into it.
  // Renaming a field here changes what is sent.
  const form = useForm({ defaultValues: { new_password: "", pwd_reset_code: "" } })
  const rules = useCheckResetPasswordRules(form)
  const { isSubmitting } = form.formState

  const submit = form.handleSubmit(async values => {
    // The `required` rule only stops an empty field. The full set of password rules is tested
    // here, so a password that breaks one costs no request.
    if (!isPasswordComplete(values.new_password))
      return form.setError("new_password", { type: "rules" })
    try {
      // Awaited inside the handler, so `isSubmitting` stays true during the request, and the
      // navigation follows only on success.
      await whenInFront(resetPassword({ ...values, email }))
      navigate(ANONYMOUS_STACK.SUCCESS_RESET_PASSWORD_SCREEN)
    } catch (error) {
      // The message belongs to the code field whatever the cause. The type set here isn't a text
      // but a part of a translation key, which the field puts together.
      form.setError("pwd_reset_code", { type: getResetFailure(error, "INCORRECT_CODE") })
    }
  })

  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, margin: 16, gap: 24 }}>
      <NavBar title={t("AUTH.FORGOT_PASSWORD.RESET.TITLE")} />
      <Text align="center">{t("AUTH.FORGOT_PASSWORD.EMAIL_REMINDER", { email })}</Text>
      <TextInputForm
        control={form.control}
        name="new_password"
        label={t("FORM.NEW_PWD")}
        placeholder={t("FORM.RESET_PASSWORD_PLACEHOLDER")}
        rules={{ required: true }}
        errorMessage={error => (error ? t("FORM.ERRORS.RESET_PASSWORD.2") : "")}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="new-password"
        textContentType="password"
        returnKeyType="next"
        {...submitOnReturn(submit, isSubmitting)}
      />
      <TextInputForm
        control={form.control}
        name="pwd_reset_code"
        label={t("FORM.CODE_EMAIL")}
        placeholder={t("FORM.RESET_CODE_EMAIL_PLACEHOLDER")}
        rules={{ required: true }}
        errorMessage={error => {
          if (!error) return ""
          // An empty field has a text of its own. Other types become the end of the key, so
          // `INCORRECT_CODE` is looked up as `FORM.HOOK_FORMS_ERROR.INCORRECT_CODE`. Each type
          // that `submit` can set therefore needs a translation under its name.
          return t(
            error.type === "required"
              ? "FORM.ERRORS.RESET_PASSWORD.1"
              : `FORM.HOOK_FORMS_ERROR.${error.type}`,
          )
        }}
        autoCapitalize="none"
        autoComplete="one-time-code"
        inputMode="numeric"
        returnKeyType="send"
        {...submitOnReturn(submit, isSubmitting)}
      />
      <PassRulesBlock passwordRulesState={rules} />
      <Button
        size="lg"
        alignSelf="stretch"
        marginTop="auto"
        label={t("AUTH.FORGOT_PASSWORD.BUTTON")}
        testID="resetButton"
        isLoading={isSubmitting}
        onPress={submit}
      />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default ResetPasswordScreen
