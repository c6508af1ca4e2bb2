/** Props of inputs for a first name. */
export const NAME_FIELD = {
  rules: { required: true },
  maxLength: 50,
  autoCapitalize: "words",
} as const
