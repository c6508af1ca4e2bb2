import { Controller, type FieldPath, type FieldValues } from "react-hook-form"
import { SmallCheckbox, type SmallCheckboxProps } from "../Checkbox"
import { ControlledFormInputWrapper } from "./FormInputWrapper"
import type { FormFieldProps } from "./TextInputForm"

export type CheckboxFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & Omit<SmallCheckboxProps, "checked" | "onChange" | "isError">

export const CheckboxForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  rules,
  errorMessage,
  helperText,
  ...checkboxProps
}: CheckboxFormProps<Values, Name>) => (
  <Controller
    name={name}
    control={control}
    rules={rules}
    render={({ field, fieldState }) => (
      <ControlledFormInputWrapper
        fieldState={fieldState}
        errorMessage={errorMessage}
        helperText={helperText?.(field.value)}
      >
        <SmallCheckbox
          {...checkboxProps}
          checked={field.value === true}
          onChange={field.onChange}
          isError={!!fieldState.error}
        />
      </ControlledFormInputWrapper>
    )}
  />
)
