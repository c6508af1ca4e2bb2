/*
 * Connects TextInput to a form field: FormField supplies the field's state, and this component
 * turns it into the input's value, handlers and lock while submitting. It tightens the required
 * rule on the way in and adds a show and hide switch to password fields.
 */
import { useState } from "react"
import type { FieldPath, FieldValues } from "react-hook-form"
import type { StyleProp, ViewStyle } from "react-native"
import { FormField, type FormFieldProps } from "./FormField"
import { TextInput, type TextInputProps } from "./TextInput"

export type TextInputFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & TextInputProps & { wrapperStyle?: StyleProp<ViewStyle> }

type Rules<Values extends FieldValues, Name extends FieldPath<Values>> = FormFieldProps<
  Values,
  Name
>["rules"]

/** Makes a required field refuse a text of blanks. */
const refuseBlanks = <Values extends FieldValues, Name extends FieldPath<Values>>(
  rules: Rules<Values, Name>,
): Rules<Values, Name> => {
  // An optional field may hold blanks, so its rules pass through untouched.
  if (!rules?.required) return rules
  const { validate } = rules
  // Naming the check "required" gives blanks the same error type as an empty field. A lone
  // validate function goes under the key "validate"; a record of them is spread in, and its own
  // "required" would replace this check. "  " trims to "" and fails, while 0 becomes "0" and
  // passes.
  return {
    ...rules,
    validate: {
      required: value => String(value ?? "").trim() !== "",
      ...(typeof validate === "function" ? { validate } : validate),
    },
  }
}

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
  // Takes the place of the caller's rightAction, but only when secureTextEntry is set.
  const passwordAction: TextInputProps["rightAction"] = {
    type: "icon",
    name: isPasswordVisible ? "visibility_off" : "visibility",
    role: "switch",
    accessibilityLabel: label,
    "aria-checked": isPasswordVisible,
    testID: testID && `${testID}-show`,
    onPress: () => setIsPasswordVisible(!isPasswordVisible),
  }

  // Props spread from the caller win over the field's ref, onBlur, value and onChangeText, but not
  // over what follows the spread. A value of 0 shows as an empty text, and typing stores a string
  // in the form.
  return (
    <FormField
      name={name}
      control={control}
      label={label}
      rules={refuseBlanks(rules)}
      errorMessage={errorMessage}
      helperText={helperText}
      style={wrapperStyle}
    >
      {({ field, isError, isSubmitting }) => (
        <TextInput
          editable={editable && !isSubmitting}
          accessibilityLabel={label}
          ref={field.ref}
          onBlur={field.onBlur}
          value={field.value ? String(field.value) : ""}
          onChangeText={field.onChange}
          {...inputProps}
          secureTextEntry={secureTextEntry && !isPasswordVisible}
          isError={isError}
          testID={`${name}-inputID`}
          {...(secureTextEntry && { rightAction: passwordAction })}
        />
      )}
    </FormField>
  )
}
