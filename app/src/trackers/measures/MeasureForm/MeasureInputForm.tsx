/*
 * Connects the measure input to a field of a form. The input reports a change as a function from
 * the old text to the new one, while the form wants a finished value, so the function is applied
 * here.
 */
import type { FieldPath, FieldValues } from "react-hook-form"

import { FormField, type FormFieldProps } from "@/design/inputs/FormField"

import type { MeasureInputProps } from "../MeasureInput/DecimalMeasureInput"
import { MeasureInput } from "../MeasureInput/MeasureInput"

type MeasureInputFormProps<Values extends FieldValues, Name extends FieldPath<Values>> = Pick<
  FormFieldProps<Values, Name>,
  "name" | "control" | "rules"
> &
  Pick<MeasureInputProps, "fractionDigits" | "unit" | "onSubmitEditing" | "autoFocus"> & {
    /** Reads the field's current value: a held button changes it faster than renders follow. */
    dynamicValueGetter: () => string
  }

/**
 * Updates start from the getter's text and not from `field.value`, which is as old as the last
 * render: two steps of 0.1 from "3.60" would otherwise both give "3.70".
 */
export const MeasureInputForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  rules,
  dynamicValueGetter,
  ...inputProps
}: MeasureInputFormProps<Values, Name>) => (
  <FormField name={name} control={control} rules={rules}>
    {({ field }) => (
      <MeasureInput
        {...inputProps}
        value={field.value}
        onValueChange={update => field.onChange(update(dynamicValueGetter()))}
        onBlur={field.onBlur}
      />
    )}
  </FormField>
)
