/*
 * Binds a form field to day and time pickers. `DatePickerForm` takes the field from `FormField`
 * and lets the mode choose the path. In "datetime" the field's `Date` is split into a day text and
 * a time text for two pickers, and a change in either is merged into the `Date` again. In the
 * other modes the field's own text goes straight to one picker. On both paths a change reaches the
 * form first and then the caller's `onChange`.
 */
import type { FieldPath, FieldPathValue, FieldValues } from "react-hook-form"
import type { StyleProp, ViewStyle } from "react-native"
import { getTimeText, withDay, withTime } from "@/domain/clockTime"
import { getDayText } from "@/domain/dates"
import { Stack } from "../Stack"
import { DatePicker, type DatePickerProps } from "./DatePicker"
import { FormField, type FormFieldProps } from "./FormField"

type SingleProps = Omit<DatePickerProps, "value" | "onChange" | "isError">

/** In mode "datetime" the value and its bounds are `Date`s, and day and time have a picker each. */
type DateTimeProps = Omit<SingleProps, "mode" | "minimumDate" | "maximumDate" | "ref"> & {
  mode: "datetime"
  minimumDate?: Date
  maximumDate?: Date
}

export type DatePickerFormProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> = FormFieldProps<Values, Name> & {
  onChange?: (value: FieldPathValue<Values, Name>) => void
  /**
   * Goes to the frame around label, picker and error, while `style` among the picker's props goes
   * to the picker itself, or to the row of two.
   */
  wrapperStyle?: StyleProp<ViewStyle>
} & (SingleProps | DateTimeProps)

type FieldsProps<Value> = {
  value: Value
  onChange: (value: Value) => void
  isError: boolean
}

/** The time of a bound if it falls on this day; other days have no limit. */
export const timeOnDay = (day: string, bound?: Date) =>
  bound && getDayText(bound) === day ? getTimeText(bound) : undefined

/**
 * The minimum and maximum limit the day on every day, but the time only on their own day. With a
 * minimum of 10 May 14:30, the time picker starts at 14:30 while the value is on 10 May and has no
 * minimum on 11 May.
 */
const DateTimeFields = ({
  value,
  onChange,
  minimumDate,
  maximumDate,
  mode: _,
  style,
  ...props
}: DateTimeProps & FieldsProps<Date>) => {
  const day = getDayText(value)
  return (
    <Stack.Row gap={8} style={style}>
      <DatePicker
        {...props}
        style={{ flex: 2 }}
        mode="date"
        value={day}
        minimumDate={minimumDate && getDayText(minimumDate)}
        maximumDate={maximumDate && getDayText(maximumDate)}
        onChange={newDay => onChange(withDay(value, newDay))}
      />
      <DatePicker
        {...props}
        style={{ flex: 1 }}
        mode="time"
        value={getTimeText(value)}
        minimumDate={timeOnDay(day, minimumDate)}
        maximumDate={timeOnDay(day, maximumDate)}
        onChange={time => onChange(withTime(value, time))}
      />
    </Stack.Row>
  )
}

/**
 * The form decides at run time what the field holds, whatever the type says. A value that isn't
 * text, `null` included, is logged and shown as no value; `undefined` is an ordinary empty field
 * and passes quietly.
 */
const SingleField = ({ value, ...props }: SingleProps & FieldsProps<string>) => {
  if (value !== undefined && typeof value !== "string")
    console.error(
      "DatePickerForm: field.value should be a `Day` in `date` mode and a `Time` in `time` mode.",
    )
  return <DatePicker {...props} value={typeof value === "string" ? value : undefined} />
}

export const DatePickerForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  label,
  rules,
  errorMessage,
  helperText,
  onChange,
  wrapperStyle,
  ...pickerProps
}: DatePickerFormProps<Values, Name>) => (
  <FormField
    name={name}
    control={control}
    label={label}
    rules={rules}
    errorMessage={errorMessage}
    helperText={helperText}
    style={wrapperStyle}
  >
    {({ field, isError }) => {
      // Spread before `pickerProps` below, so a prop of the same name from the caller wins.
      const fieldProps = {
        accessibilityLabel: label,
        value: field.value,
        isError,
        // The field is updated first, so a caller that reads the form in its `onChange` finds the
        // new value there.
        onChange: (value: string | Date) => {
          field.onChange(value)
          // The mode says which of the two the field holds.
          onChange?.(value as FieldPathValue<Values, Name>)
        },
      }
      return pickerProps.mode === "datetime" ? (
        <DateTimeFields {...fieldProps} {...pickerProps} />
      ) : (
        <SingleField {...fieldProps} {...pickerProps} />
      )
    }}
  </FormField>
)
