import { hashKey } from "@tanstack/react-query"
import { Controller, type FieldPath, type FieldPathValue, type FieldValues } from "react-hook-form"
import type { StyleProp, ViewStyle } from "react-native"
import { Stack } from "../Stack"
import { ControlledFormInputWrapper } from "./FormInputWrapper"
import { Radio, type RadioProps } from "./Radio"
import type { FormFieldProps } from "./TextInputForm"

type RadioOption<Value> = Omit<RadioProps, "value" | "onChange"> & { value: Value }

export type RadioFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & {
  options: readonly RadioOption<FieldPathValue<Values, Name>>[]
  /** The label on the line of the choices. */
  inline?: boolean
  /** The choices side by side. */
  inlineChoices?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** A choice can be a record: equal content counts, whatever the order of its fields. */
const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other])

export const RadioForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  label,
  rules,
  errorMessage,
  helperText,
  options,
  inline,
  inlineChoices,
  contentContainerStyle,
}: RadioFormProps<Values, Name>) => (
  <Controller
    name={name}
    control={control}
    rules={rules}
    render={({ field, fieldState }) => (
      <ControlledFormInputWrapper
        label={label}
        rules={rules}
        inline={inline}
        errorMessage={errorMessage}
        helperText={helperText?.(field.value)}
        fieldState={fieldState}
      >
        <Stack
          role="radiogroup"
          aria-label={label}
          direction={inlineChoices ? "row" : "column"}
          justify={inlineChoices ? "flex-start" : undefined}
          wrap={inlineChoices}
          gap={inlineChoices ? 24 : 8}
          style={contentContainerStyle}
        >
          {options.map(({ value, ...radio }) => (
            <Radio
              key={radio.label}
              {...radio}
              value={isSame(field.value, value)}
              onChange={() => field.onChange(value)}
            />
          ))}
        </Stack>
      </ControlledFormInputWrapper>
    )}
  />
)
