/*
 * Binds a Toggle to a form field, laid out inline with its label. The field supplies the value,
 * and the toggle is disabled while the form is submitting.
 */
import type { FieldPath, FieldValues } from "react-hook-form"
import { FormField, type FormFieldProps } from "./FormField"
import { Toggle, type ToggleProps } from "./Toggle"

/**
 * Value and disabled are left out because the form decides them; onChange comes back as an
 * optional extra listener.
 */
export type ToggleFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> &
  Omit<ToggleProps, "value" | "onChange" | "disabled"> & {
    /** The toggle first, then its label. */
    reverse?: boolean
    /** Called once the field has its new value. */
    onChange?: (value: boolean) => void
  }

export const ToggleForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  label,
  rules,
  errorMessage,
  helperText,
  reverse,
  onChange,
  ...toggle
}: ToggleFormProps<Values, Name>) => (
  <FormField
    name={name}
    control={control}
    label={label}
    rules={rules}
    errorMessage={errorMessage}
    helperText={helperText}
    inline
    reverse={reverse}
  >
    {({ field, isSubmitting }) => (
      <Toggle
        accessibilityLabel={label}
        {...toggle}
        value={field.value}
        disabled={isSubmitting}
        onChange={value => {
          // The field goes first, so a caller that reads the form inside onChange finds the new
          // value there.
          field.onChange(value)
          onChange?.(value)
        }}
      />
    )}
  </FormField>
)
