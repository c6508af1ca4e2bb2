import type { ComponentProps } from "react"

import { addUnit, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { DateTimePicker } from "./DateTimePicker"

type EntryDatePickerProps = Omit<
  ComponentProps<typeof DateTimePicker>,
  "minimumDate" | "maximumDate"
> & {
  child: Kid
  /** A new entry can lie a little ahead; a stored one stays in the past. */
  isNew?: boolean
}

/** When something in a child's life took place. */
export const EntryDatePicker = ({ child, isNew = false, ...props }: EntryDatePickerProps) => (
  <DateTimePicker
    {...props}
    minimumDate={localDate(child.birthDay).toDate()}
    maximumDate={addUnit(Date.now(), isNew ? 1 : 0, "days").toDate()}
  />
)
