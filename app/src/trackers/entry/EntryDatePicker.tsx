import type { ComponentProps } from "react"

import { addUnit, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { DateTimePicker } from "./DateTimePicker"

type EntryDatePickerProps = Omit<ComponentProps<typeof DateTimePicker>, "maximumDate"> & {
  /** Its birth is the earliest date, unless another is given. */
  child: Kid
  /** A new entry can lie a little in the future; a stored one can't. */
  isNew?: boolean
}

/** Asks for the date and time of a child's entry. */
export const EntryDatePicker = ({ child, isNew = false, ...props }: EntryDatePickerProps) => (
  <DateTimePicker
    minimumDate={localDate(child.birthDay).toDate()}
    {...props}
    maximumDate={addUnit(Date.now(), isNew ? 1 : 0, "days").toDate()}
  />
)
