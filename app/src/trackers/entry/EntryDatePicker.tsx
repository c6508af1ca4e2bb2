import type { ComponentProps } from "react"

import { addUnit, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { DateTimePicker } from "./DateTimePicker"

type EntryDatePickerProps = Omit<ComponentProps<typeof DateTimePicker>, "maximumDate"> & {
  /** The birth is the earliest date, unless the screen names another. */
  child: Kid
  /** A new entry can lie a little ahead; a stored one stays in the past. */
  isNew?: boolean
}

/** When something in a child's life took place. */
export const EntryDatePicker = ({ child, isNew = false, ...props }: EntryDatePickerProps) => (
  <DateTimePicker
    minimumDate={localDate(child.birthDay).toDate()}
    {...props}
    maximumDate={addUnit(Date.now(), isNew ? 1 : 0, "days").toDate()}
  />
)
