/** One address: blanks around it are taken off later. */
export const EMAIL_PATTERN = /^\s*\S+@\S+\.\S+\s*$/

/** What every field for an address tells the keyboard. */
export const EMAIL_FIELD = {
  autoCapitalize: "none",
  autoCorrect: false,
  autoComplete: "email",
  inputMode: "email",
  textContentType: "emailAddress",
} as const
