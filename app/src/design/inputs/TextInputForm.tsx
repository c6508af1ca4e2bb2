import { useState } from "react"
import {
  type Control,
  Controller,
  type FieldPath,
  type FieldPathValue,
  type FieldValues,
  type RegisterOptions,
} from "react-hook-form"
import type { StyleProp, ViewStyle } from "react-native"
import { ControlledFormInputWrapper, type ErrorMessage } from "./FormInputWrapper"
import { TextInput, type TextInputProps } from "./TextInput"

/** What every control bound to a named field of a form takes. */
export type FormFieldProps<Values extends FieldValues, Name extends FieldPath<Values>> = {
  name: Name
  control: Control<Values>
  label?: string
  rules?: Omit<
    RegisterOptions<Values, Name>,
    "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled"
  >
  errorMessage?: ErrorMessage
  /** A hint made from the field's value, shown while there is no error text. */
  helperText?: (value: FieldPathValue<Values, Name>) => string | undefined
}

export type TextInputFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & TextInputProps & { wrapperStyle?: StyleProp<ViewStyle> }

export const TextInputForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  label,
  rules,
  errorMessage,
  helperText,
  editable = true,
  wrapperStyle,
  secureTextEntry,
  testID,
  ...inputProps
}: TextInputFormProps<Values, Name>) => {
  const [isPasswordVisible, setIsPasswordVisible] = useState(false)
  const passwordAction: TextInputProps["rightAction"] = {
    type: "icon",
    name: isPasswordVisible ? "visibility_off" : "visibility",
    role: "switch",
    accessibilityLabel: label,
    "aria-checked": isPasswordVisible,
    testID: testID && `${testID}-show`,
    onPress: () => setIsPasswordVisible(!isPasswordVisible),
  }

  return (
    <Controller
      name={name}
      control={control}
      rules={rules}
      render={({ field, fieldState, formState }) => (
        <ControlledFormInputWrapper
          label={label}
          rules={rules}
          errorMessage={errorMessage}
          helperText={helperText?.(field.value)}
          fieldState={fieldState}
          style={wrapperStyle}
        >
          <TextInput
            editable={editable && !formState.isSubmitting}
            accessibilityLabel={label}
            ref={field.ref}
            onBlur={field.onBlur}
            value={field.value ? String(field.value) : ""}
            onChangeText={field.onChange}
            {...inputProps}
            secureTextEntry={secureTextEntry && !isPasswordVisible}
            isError={!!fieldState.error}
            testID={`${name}-inputID`}
            {...(secureTextEntry && { rightAction: passwordAction })}
          />
        </ControlledFormInputWrapper>
      )}
    />
  )
}
