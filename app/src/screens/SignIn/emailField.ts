/** An e-mail address. Blanks around it are removed later. */
export const EMAIL_PATTERN = /^\s*\S+@\S+\.\S+\s*$/

/** Props of inputs for an e-mail address. */
export const EMAIL_FIELD = {
  autoCapitalize: "none",
  autoCorrect: false,
  autoComplete: "email",
  inputMode: "email",
  textContentType: "emailAddress",
} as const
