import type { ComponentType, PropsWithChildren } from "react"

export type DateInputMode = "date" | "time"

export type DateInputFrameProps = PropsWithChildren<{
  mode: DateInputMode
  /** Missing while nothing can be confirmed. */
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
  /** Called once, with the chosen date or, when the user gave up, without one. */
  onFinish: (date?: Date) => void
  /** The dialog around the input, for devices whose input has none of its own. */
  Frame: ComponentType<DateInputFrameProps>
}

/** Clocks and keyboards let the user choose what lies outside the bounds. */
export const keepWithinBounds = (
  date: Date,
  { minimumDate, maximumDate }: Pick<DateInputProps, "minimumDate" | "maximumDate">,
) => {
  if (maximumDate && date > maximumDate) return maximumDate
  return minimumDate && date < minimumDate ? minimumDate : date
}
