/*
 * Connects a measure input to a react-hook-form field. The input doesn't report a finished text
 * but a function that turns the current text into the next one. That function is applied here to
 * the freshly read value, and the result goes to the field.
 */
import { Controller, type FieldPath, type FieldValues } from "react-hook-form"

import { ControlledFormInputWrapper } from "@/design/inputs/FormInputWrapper"
import type { FormFieldProps } from "@/design/inputs/TextInputForm"

import type { MeasureInputProps } from "../MeasureInput/DecimalMeasureInput"
import { MeasureInput } from "../MeasureInput/MeasureInput"

type MeasureInputFormProps<Values extends FieldValues, Name extends FieldPath<Values>> = Pick<
  FormFieldProps<Values, Name>,
  "name" | "control" | "rules"
> &
  Pick<MeasureInputProps, "fractionDigits" | "unit" | "onSubmitEditing" | "autoFocus"> & {
    /** Reads the field at the moment of a change: a held button is faster than the drawing. */
    dynamicValueGetter: () => string
  }

/**
 * If two steps arrive before a redraw, `field.value` is the same old text for both and one step
 * would be lost. With the getter, the second step starts from the result of the first.
 */
export const MeasureInputForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  rules,
  dynamicValueGetter,
  ...inputProps
}: MeasureInputFormProps<Values, Name>) => (
  <Controller
    name={name}
    control={control}
    rules={rules}
    render={({ field, fieldState }) => (
      <ControlledFormInputWrapper fieldState={fieldState}>
        <MeasureInput
          {...inputProps}
          value={field.value}
          onValueChange={update => field.onChange(update(dynamicValueGetter()))}
          onBlur={field.onBlur}
        />
      </ControlledFormInputWrapper>
    )}
  />
)
