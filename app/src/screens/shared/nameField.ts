/** What every field for a first name has in common. */
export const NAME_FIELD = {
  rules: { required: true },
  maxLength: 50,
  autoCapitalize: "words",
} as const
