import { type Control, type FieldPathByValue, type FieldValues, useWatch } from "react-hook-form"

export const checkPassword = (text: string) => ({
  passwordMinSizeCompleted: text.length >= 8,
  oneNbCompleted: /[0-9]/.test(text),
  oneLowerCompleted: /[a-z]/.test(text),
  oneUpperCompleted: /[A-Z]/.test(text),
})

export type PasswordRulesState = ReturnType<typeof checkPassword>

export const isPasswordComplete = (text: string) =>
  Object.values(checkPassword(text)).every(Boolean)

interface Form<Values extends FieldValues> {
  control: Control<Values>
}

const usePasswordField = <Values extends FieldValues>(
  { control }: Form<Values>,
  name: FieldPathByValue<Values, string>,
) => checkPassword(useWatch({ control, name }))

/** Follows the password of a new account. */
export const useCheckPasswordRules = (form: Form<{ pass: string }>) =>
  usePasswordField(form, "pass")

/** Follows the password that replaces a forgotten one. */
export const useCheckResetPasswordRules = <Values extends { new_password: string }>(
  form: Form<Values>,
) => usePasswordField(form, "new_password" as FieldPathByValue<Values, string>)
