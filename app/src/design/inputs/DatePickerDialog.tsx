/*
 * Wraps the platform's date or time input, which works with Date objects, for callers that store
 * days and times as text. Values and bounds are converted on the way in, and the choice is
 * converted back on the way out. Labels come from translations, and the clock format and first
 * weekday from the device's calendar.
 */
import { useTranslation } from "react-i18next"
import { dateOfTime, getTimeText } from "@/domain/clockTime"
import { getDayText, localDate } from "@/domain/dates"
import { DateInput } from "@/platform/device/dateInput"
import type { DateInputFrameProps } from "@/platform/device/dateInput.types"
import { useDeviceCalendar } from "@/store/localeHooks"
import { Button } from "../Button"
import { Card } from "../Card"
import { Modal } from "../overlays/Modal"
import { Stack } from "../Stack"
import { DEVICE_CONSTANTS } from "../tokens"

export type DatePickerMode = "date" | "time"

export type DatePickerDialogProps = {
  mode: DatePickerMode
  /** Like the bounds a day, "YYYY-MM-DD", or in mode "time" a time, "HH:mm". */
  value?: string
  minimumDate?: string
  maximumDate?: string
  /** Called for a chosen value only, after `onClose`. */
  onChange: (value: string) => void
  isVisible: boolean
  onClose: () => void
}

const MONDAY = 1

/**
 * Defined outside the dialog so that its identity stays the same between renders; otherwise React
 * would mount the picker inside it anew each time. OK stays disabled while there is no confirm
 * handler.
 */
const Frame = ({ children, onConfirm, onCancel }: DateInputFrameProps) => {
  const { t } = useTranslation()
  return (
    <Modal isVisible withBackdrop animationType="fade" onClose={onCancel}>
      <Card
        marginVertical="auto"
        alignSelf="center"
        width={DEVICE_CONSTANTS.SCREEN_WIDTH - 64}
        padding={24}
        gap={24}
      >
        {children}
        <Stack.Row justify="flex-end" gap={8}>
          <Button variant="ghost" label={t("COMMON.CANCEL")} onPress={onCancel} />
          <Button label={t("GLOBAL.OK")} disabled={!onConfirm} onPress={onConfirm} />
        </Stack.Row>
      </Card>
    </Modal>
  )
}

/**
 * An empty or missing text gives undefined: a bound then does not apply, and the picker starts at
 * the present moment.
 */
const toDate = (mode: DatePickerMode, value?: string) => {
  if (!value) return undefined
  return mode === "date" ? localDate(value).toDate() : dateOfTime(value)
}

/** The platform's own date or time picker. */
export const DatePickerDialog = ({
  mode,
  value,
  minimumDate,
  maximumDate,
  onChange,
  isVisible,
  onClose,
}: DatePickerDialogProps) => {
  const calendar = useDeviceCalendar()
  // Has to come after the hook, which must run on each render. Hiding unmounts the input, so the
  // next opening starts from the current value.
  if (!isVisible) return null

  // Called without a date when nothing was chosen, which closes the dialog and leaves the value
  // alone.
  const finish = (date?: Date) => {
    onClose()
    if (date) onChange(mode === "date" ? getDayText(date) : getTimeText(date))
  }

  return (
    <DateInput
      mode={mode}
      value={toDate(mode, value) ?? new Date()}
      minimumDate={toDate(mode, minimumDate)}
      maximumDate={toDate(mode, maximumDate)}
      is24Hour={calendar?.uses24hourClock ?? true}
      // The device counts from 1 for Sunday, the picker from 0.
      firstDayOfWeek={calendar?.firstWeekday ? calendar.firstWeekday - 1 : MONDAY}
      onFinish={finish}
      Frame={Frame}
    />
  )
}
