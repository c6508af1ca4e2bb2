/** An address anywhere in the text: blanks around it are taken off later. */
export const EMAIL_PATTERN = /\S+@\S+\.\S+/

/** What every field for an address tells the keyboard. */
export const EMAIL_FIELD = {
  autoCapitalize: "none",
  autoCorrect: false,
  autoComplete: "email",
  inputMode: "email",
  textContentType: "emailAddress",
} as const
