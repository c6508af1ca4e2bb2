/*
 * Connects the small checkbox to a form: the field wrapper supplies the value, the change handler
 * and the error state, so callers cannot pass these themselves.
 */
import type { FieldPath, FieldValues } from "react-hook-form"
import { SmallCheckbox, type SmallCheckboxProps } from "./Checkbox"
import { FormField, type FormFieldProps } from "./FormField"

export type CheckboxFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & Omit<SmallCheckboxProps, "checked" | "onChange" | "isError">

/**
 * Only a value of exactly true shows as checked, so a field not yet set appears unchecked.
 */
export const CheckboxForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  label,
  accent,
  children,
  ...fieldProps
}: CheckboxFormProps<Values, Name>) => (
  <FormField {...fieldProps}>
    {({ field, isError }) => (
      <SmallCheckbox
        label={label}
        accent={accent}
        checked={field.value === true}
        onChange={field.onChange}
        isError={isError}
      >
        {children}
      </SmallCheckbox>
    )}
  </FormField>
)
