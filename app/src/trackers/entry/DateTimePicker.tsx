/*
 * Edits one Date through two pickers, one for its day and one for its time. Both get their text
 * from the same value, and each change is merged with that value and passed to onChange as a whole
 * Date. The component keeps no copy, so the fields only move on when the caller passes the new
 * value back.
 */
import { type Ref, useImperativeHandle, useRef } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { DatePicker, type DatePickerHandle, type DatePickerProps } from "@/design/inputs/DatePicker"
import { timeOnDay } from "@/design/inputs/DatePickerForm"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { Stack } from "@/design/Stack"
import { getTimeText, withDay, withTime } from "@/domain/clockTime"
import { getDayText } from "@/domain/dates"
import { useTextScale } from "@/platform/device/textSize"

/**
 * Lets a parent open or close either picker through the ref.
 */
export type DateTimePickerHandle = Record<
  "showDatePicker" | "hideDatePicker" | "showTimePicker" | "hideTimePicker",
  () => void
>

/**
 * Props that go to both pickers alike. Those left out are set for each field separately or belong
 * to the component as a whole.
 */
type SharedProps = Omit<
  DatePickerProps,
  "mode" | "value" | "onChange" | "minimumDate" | "maximumDate" | "onInputPress" | "style" | "ref"
>

type DateTimePickerProps = SharedProps & {
  value: Date
  onChange: (value: Date) => void
  /**
   * Both bounds are full moments. The date field gets only their day, the time field gets them
   * together with the chosen day, so its limits can change when the day does.
   */
  minimumDate?: Date
  maximumDate?: Date
  dateLabel?: string
  timeLabel?: string
  /** True keeps the picker closed, so that the screen can ask something first. */
  onDateInputPress?: DatePickerProps["onInputPress"]
  /**
   * The same for the time field.
   */
  onTimeInputPress?: DatePickerProps["onInputPress"]
  style?: StyleProp<ViewStyle>
  ref?: Ref<DateTimePickerHandle>
}

/** A date field and a time field that edit one moment. */
export const DateTimePicker = ({
  value,
  onChange,
  minimumDate,
  maximumDate,
  dateLabel,
  timeLabel,
  onDateInputPress,
  onTimeInputPress,
  style,
  ref,
  ...shared
}: DateTimePickerProps) => {
  const { t } = useTranslation()
  const datePicker = useRef<DatePickerHandle>(null)
  const timePicker = useRef<DatePickerHandle>(null)
  // The inner refs are read at the call, not here, so a call does nothing while its picker isn't
  // mounted.
  useImperativeHandle(ref, () => ({
    showDatePicker: () => datePicker.current?.showPicker(),
    hideDatePicker: () => datePicker.current?.hidePicker(),
    showTimePicker: () => timePicker.current?.showPicker(),
    hideTimePicker: () => timePicker.current?.hidePicker(),
  }))

  const day = getDayText(value)
  // Widens the fields with the text. At scale 1 they need 160 + 16 + 80 = 256 to stand side by
  // side, at 1.5 already 240 + 16 + 120 = 376; in less space the time wraps below the date.
  const textScale = useTextScale()
  const labels = { date: dateLabel ?? t("COMMON.DATE"), time: timeLabel ?? t("COMMON.HOUR") }
  return (
    // Beside each other where both can be read whole, else one below the other.
    <Stack.Row gap={16} wrap style={style}>
      <FormInputWrapper
        label={labels.date}
        labelType="heading"
        style={{ flexGrow: 2, flexBasis: 160 * textScale, maxWidth: "100%" }}
      >
        <DatePicker
          accessibilityLabel={labels.date}
          {...shared}
          ref={datePicker}
          mode="date"
          value={day}
          onChange={newDay => onChange(withDay(value, newDay))}
          minimumDate={minimumDate && getDayText(minimumDate)}
          maximumDate={maximumDate && getDayText(maximumDate)}
          onInputPress={onDateInputPress}
        />
      </FormInputWrapper>
      <FormInputWrapper
        label={labels.time}
        labelType="heading"
        style={{ flexGrow: 1, flexBasis: 80 * textScale, maxWidth: "100%" }}
      >
        <DatePicker
          accessibilityLabel={labels.time}
          {...shared}
          ref={timePicker}
          mode="time"
          value={getTimeText(value)}
          onChange={time => onChange(withTime(value, time))}
          minimumDate={timeOnDay(day, minimumDate)}
          maximumDate={timeOnDay(day, maximumDate)}
          onInputPress={onTimeInputPress}
        />
      </FormInputWrapper>
    </Stack.Row>
  )
}
