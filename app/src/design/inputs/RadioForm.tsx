/*
 * Binds a group of radio choices to a form field. Each option carries a value of the field's type;
 * the option whose value has the same content as the field is shown as chosen, and a press writes
 * the option's value to the field.
 */
import { hashKey } from "@tanstack/react-query"
import type { FieldPath, FieldPathValue, FieldValues } from "react-hook-form"
import type { StyleProp, ViewStyle } from "react-native"
import { Stack } from "../Stack"
import { FormField, type FormFieldProps } from "./FormField"
import { Radio, type RadioProps } from "./Radio"

/**
 * Here `value` is what the field receives, not the on or off state that `Radio` expects under that
 * name.
 */
type RadioOption<Value> = Omit<RadioProps, "value" | "onChange"> & { value: Value }

export type RadioFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & {
  /**
   * Labels serve as React keys, so they must differ within a group.
   */
  options: readonly RadioOption<FieldPathValue<Values, Name>>[]
  /** The label on the line of the choices. */
  inline?: boolean
  /** The choices side by side. */
  inlineChoices?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** A choice can be a record: equal content counts, whatever the order of its fields. */
const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other])

/**
 * Values are compared by their hash, so `{ a: 1, b: 2 }` matches `{ b: 2, a: 1 }` even when the
 * form holds a copy. Inside the hashed array `undefined` is written as `null`, so an unset field
 * selects an option whose value is `null`.
 */
export const RadioForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  options,
  inlineChoices,
  contentContainerStyle,
  ...fieldProps
}: RadioFormProps<Values, Name>) => (
  <FormField {...fieldProps}>
    {({ field }) => (
      <Stack
        role="radiogroup"
        aria-label={fieldProps.label}
        direction={inlineChoices ? "row" : "column"}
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
    )}
  </FormField>
)
