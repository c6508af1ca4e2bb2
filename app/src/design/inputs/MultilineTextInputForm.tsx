/*
 * Connects a multiline text field to a form through `FormField`, which supplies the value, the
 * handlers and the error flag.
 */
import type { FieldPath, FieldValues } from "react-hook-form"
import { FormField, type FormFieldProps } from "./FormField"
import { MultilineTextInput, type MultilineTextInputProps } from "./MultilineTextInput"

export type MultilineTextInputFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & Omit<MultilineTextInputProps, "value" | "isError">

/**
 * The order of the props matters. `input` comes after the field's handlers, so a caller's `onBlur`
 * or `onChangeText` takes their place, while `value`, `editable` and `isError` come last and stay
 * under the form's control. A missing value becomes an empty text to keep the input controlled,
 * and typing is blocked during submission.
 */
export const MultilineTextInputForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  label,
  rules,
  errorMessage,
  helperText,
  editable = true,
  ...input
}: MultilineTextInputFormProps<Values, Name>) => (
  <FormField
    name={name}
    control={control}
    label={label}
    rules={rules}
    errorMessage={errorMessage}
    helperText={helperText}
  >
    {({ field, isError, isSubmitting }) => (
      <MultilineTextInput
        accessibilityLabel={label}
        onBlur={field.onBlur}
        onChangeText={field.onChange}
        {...input}
        value={field.value ?? ""}
        editable={editable && !isSubmitting}
        isError={isError}
      />
    )}
  </FormField>
)
