/*
 * Ties `CountryPicker` to a field of react-hook-form. The field's value is just the country code;
 * the flag and the calling code are worked out from it on each render, and a choice writes the new
 * `id` back.
 */
import { type FieldPathByValue, type FieldValues, useController } from "react-hook-form"
import { useTranslation } from "react-i18next"

import type { FormFieldProps } from "@/design/inputs/FormField"
import { Text } from "@/design/Text"

import { CountryFlag } from "./CountryFlag"
import { CountryPicker } from "./CountryPicker"
import { getPrefix } from "./phonePrefixes"

/** The country of a phone number, as a field of its form. */
export const CountryPickerInput = <
  Values extends FieldValues,
  Name extends FieldPathByValue<Values, string>,
>({
  control,
  name,
  rules,
  disabled,
}: Pick<FormFieldProps<Values, Name>, "control" | "name" | "rules"> & { disabled?: boolean }) => {
  const { t } = useTranslation()
  const { field } = useController({ control, name, rules })
  // "FR" gives "+33"; a code without a known prefix leaves a bare "+".
  const prefix = `+${getPrefix(field.value) ?? ""}`
  return (
    <CountryPicker
      label={`${t("FORM.COUNTRY")} ${prefix}`}
      disabled={disabled}
      onCountryChanged={({ id }) => field.onChange(id)}
    >
      <CountryFlag code={field.value} />
      <Text>{prefix}</Text>
    </CountryPicker>
  )
}
