import { type Control, useWatch } from "react-hook-form"

export const checkPassword = (text: string) => ({
  passwordMinSizeCompleted: text.length >= 8,
  oneNbCompleted: /[0-9]/.test(text),
  oneLowerCompleted: /[a-z]/.test(text),
  oneUpperCompleted: /[A-Z]/.test(text),
})

export type PasswordRulesState = ReturnType<typeof checkPassword>

export const isPasswordComplete = (text: string) =>
  Object.values(checkPassword(text)).every(Boolean)

/** The rules for the password of a new account, and which of them are met. */
export const useCheckPasswordRules = ({ control }: { control: Control<{ pass: string }> }) =>
  checkPassword(useWatch({ control, name: "pass" }))

/** The same for a password that replaces a forgotten one. */
export const useCheckResetPasswordRules = ({
  control,
}: {
  control: Control<{ new_password: string; pwd_reset_code: string }>
}) => checkPassword(useWatch({ control, name: "new_password" }))
