import type { ReactNode } from "react"
import {
  type Control,
  Controller,
  type ControllerRenderProps,
  type FieldPath,
  type FieldPathValue,
  type FieldValues,
  type RegisterOptions,
} from "react-hook-form"
import {
  ControlledFormInputWrapper,
  type ControlledFormInputWrapperProps,
} from "./FormInputWrapper"

/** The properties of every control that is bound to a field of a form. */
export type FormFieldProps<Values extends FieldValues, Name extends FieldPath<Values>> = Pick<
  ControlledFormInputWrapperProps,
  "label" | "errorMessage"
> & {
  name: Name
  control: Control<Values>
  rules?: Omit<
    RegisterOptions<Values, Name>,
    "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled"
  >
  /** A hint made from the field's value, shown while there is no error text. */
  helperText?: (value: FieldPathValue<Values, Name>) => string | undefined
}

type BoundField<Values extends FieldValues, Name extends FieldPath<Values>> = {
  field: ControllerRenderProps<Values, Name>
  isError: boolean
  isSubmitting: boolean
}

/** Binds a control to its field, between the field's label and its error or hint. */
export const FormField = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  rules,
  helperText,
  children,
  ...wrapperProps
}: FormFieldProps<Values, Name> &
  Pick<ControlledFormInputWrapperProps, "inline" | "reverse" | "style"> & {
    children: (bound: BoundField<Values, Name>) => ReactNode
  }) => (
  <Controller
    name={name}
    control={control}
    rules={rules}
    render={({ field, fieldState, formState }) => (
      <ControlledFormInputWrapper
        {...wrapperProps}
        rules={rules}
        helperText={helperText?.(field.value)}
        fieldState={fieldState}
      >
        {children({
          field,
          isError: !!fieldState.error,
          isSubmitting: formState.isSubmitting,
        })}
      </ControlledFormInputWrapper>
    )}
  />
)
