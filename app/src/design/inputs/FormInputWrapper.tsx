/*
 * Frames a form control with its label and one line of text below it. `FormInputWrapper` does the
 * layout from plain props. `ControlledFormInputWrapper` works out those props from the field's
 * state in react-hook-form: the star from the rules, the colour from the error, and the line below
 * from the error text or else the hint. It then renders the plain wrapper.
 */
import type { PropsWithChildren } from "react"
import type { ControllerFieldState, FieldError, RegisterOptions } from "react-hook-form"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"
import { Stack } from "../Stack"
import { Text } from "../Text"

type WrapperProps = PropsWithChildren<{
  label?: string
  labelType?: "default" | "heading"
  /** The label beside the field instead of above it. */
  inline?: boolean
  /** The field first, then its label. */
  reverse?: boolean
  style?: StyleProp<ViewStyle>
}>

export type FormInputWrapperProps = WrapperProps & { additionalInfo?: string; isError?: boolean }

export const FormInputWrapper = ({
  label,
  labelType = "default",
  additionalInfo,
  isError,
  inline,
  reverse,
  style,
  children,
}: FormInputWrapperProps) => {
  // Label and info line change colour together.
  const color = isError ? "danger" : "primary"
  // An empty label gives `null`, so no empty text takes up a gap beside the control.
  const labelText = label ? (
    <Text font={labelType === "heading" ? "h3" : "bodyMd"} color={color}>
      {label}
    </Text>
  ) : null
  // The info line is a live region just for errors: a screen reader announces a new error by
  // itself but not a changed hint.
  return (
    <Stack gap={8} style={style}>
      <Stack gap={8} direction={inline ? "row" : "column"} align={inline ? "center" : undefined}>
        {!reverse && labelText}
        {children}
        {reverse && labelText}
      </Stack>
      {additionalInfo ? (
        <Text font="bodySm" color={color} aria-live={isError ? "polite" : undefined}>
          {additionalInfo}
        </Text>
      ) : null}
    </Stack>
  )
}

/** A label ends with one star when its field has to be filled in. */
export const markAsRequired = (label?: string) =>
  !label || label.endsWith("*") ? label : `${label}*`

/**
 * Also called without an error, and must then return an empty text, or the hint would never show.
 */
export type ErrorMessage = (error?: FieldError) => string

export type ControlledFormInputWrapperProps = WrapperProps & {
  fieldState: Pick<ControllerFieldState, "error">
  errorMessage?: ErrorMessage
  helperText?: string
  /**
   * Read for the star alone; the checking is done by the form.
   */
  rules?: Pick<RegisterOptions, "required">
}

export const ControlledFormInputWrapper = ({
  fieldState: { error },
  errorMessage,
  helperText,
  rules,
  label,
  ...props
}: ControlledFormInputWrapperProps) => {
  const { t } = useTranslation()
  // The default argument covers a field without an error and leads to an empty text. For an error
  // of type "required" the key ends in `.required`, and the error's own message is used if that
  // key has no translation.
  const translateError: ErrorMessage = ({ type, message = "" } = { type: "" }) =>
    type ? t(`FORM.HOOK_FORMS_ERROR.${type}`, { defaultValue: message }) : ""
  // A caller's function replaces the translation entirely. Its result is joined to the hint with
  // `||`, so an empty text falls through to `helperText`.
  const describe = errorMessage ?? translateError
  return (
    <FormInputWrapper
      {...props}
      label={rules?.required ? markAsRequired(label) : label}
      isError={!!error}
      additionalInfo={describe(error) || helperText}
    />
  )
}

FormInputWrapper.Controlled = ControlledFormInputWrapper
