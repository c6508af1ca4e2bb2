import type { ComponentProps } from "react"

import { addUnit, getDayText, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { DateTimePicker } from "./DateTimePicker"

type EntryDatePickerProps = Omit<ComponentProps<typeof DateTimePicker>, "maximumDate"> & {
  /** Its birth is the earliest date, unless another is given. */
  child: Kid
  /** A new entry can lie a little in the future; a stored one can't. */
  isNew?: boolean
}

const HOUR = 3_600_000
const LITTLE_AHEAD = 3 * HOUR

/** Who enters "23:30" after midnight means yesterday: a time of today that lies too far ahead. */
export const toPastTime = (chosen: Date, { mostAhead, earliest }: PastBounds) => {
  const now = Date.now()
  const isAhead = getDayText(chosen) === getDayText(now) && chosen.getTime() > now + mostAhead
  const dayBefore = addUnit(chosen, -1, "days").toDate()
  return isAhead && dayBefore >= earliest ? dayBefore : chosen
}

interface PastBounds {
  /** In ms. */
  mostAhead: number
  earliest: Date
}

/** When something in a child's life took place. */
export const EntryDatePicker = ({
  child,
  isNew = false,
  minimumDate = localDate(child.birthDay).toDate(),
  value,
  onChange,
  ...props
}: EntryDatePickerProps) => (
  <DateTimePicker
    {...props}
    value={value}
    onChange={chosen => {
      const isTime = getDayText(chosen) === getDayText(value)
      const bounds = { mostAhead: isNew ? LITTLE_AHEAD : 0, earliest: minimumDate }
      onChange(isTime ? toPastTime(chosen, bounds) : chosen)
    }}
    minimumDate={minimumDate}
    maximumDate={
      isNew ? addUnit(Date.now(), 1, "days").toDate() : localDate().endOf("day").toDate()
    }
  />
)
