import type { ComponentType, PropsWithChildren } from "react"

export type DateInputMode = "date" | "time"

export type DateInputFrameProps = PropsWithChildren<{
  mode: DateInputMode
  /** Undefined while there is no complete value. */
  onConfirm?: () => void
  onCancel: () => void
}>

export interface DateInputProps {
  mode: DateInputMode
  value: Date
  minimumDate?: Date
  maximumDate?: Date
  is24Hour: boolean
  /** 0 for Sunday to 6. */
  firstDayOfWeek: number
  /** Called once, with the chosen date, or without one if the user cancelled. */
  onFinish: (date?: Date) => void
  /** The dialog around the input, for devices whose input has none of its own. */
  Frame: ComponentType<DateInputFrameProps>
}

/** Moves a chosen date into the bounds, as clocks and keyboards accept any. */
export const keepWithinBounds = (
  date: Date,
  { minimumDate, maximumDate }: Pick<DateInputProps, "minimumDate" | "maximumDate">,
) => {
  if (maximumDate && date > maximumDate) return maximumDate
  return minimumDate && date < minimumDate ? minimumDate : date
}
