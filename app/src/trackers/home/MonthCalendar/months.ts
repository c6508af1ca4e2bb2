import { addMonths, differenceInMonths, getWeeksInMonth, type Weekday } from "@/domain/calendarDays"

/**
 * In points. The list computes the position of every month from these heights, so they have to
 * match what is rendered.
 */
export const HEADER_HEIGHT = 42
export const HEADER_GAP = 16
export const CELL_GAP = 2
export const MONTH_GAP = 24
export const DEFAULT_DAY_ITEM_HEIGHT = 80

export interface ListedMonth {
  /** "YYYY-MM" */
  month: string
  numberOfWeeks: number
  /** The distance from the top of the list, and the height. */
  top: number
  height: number
}

export const getListedMonths = (
  minMonth: string,
  maxMonth: string,
  firstWeekDay: Weekday,
  dayItemHeight: number,
) => {
  const months: ListedMonth[] = []
  let top = 0
  for (
    let month = minMonth;
    differenceInMonths(month, maxMonth) >= 0;
    month = addMonths(month, 1)
  ) {
    const numberOfWeeks = getWeeksInMonth(month, firstWeekDay)
    const height =
      HEADER_HEIGHT + HEADER_GAP + dayItemHeight * numberOfWeeks + CELL_GAP * (numberOfWeeks - 1)
    months.push({ month, numberOfWeeks, top, height })
    top += height + MONTH_GAP
  }
  return months
}

export const getListHeight = (months: readonly ListedMonth[]) => {
  const last = months.at(-1)
  return last ? last.top + last.height : 0
}

/** The visible part of a list: its scroll offset and its height. */
export interface Viewport {
  offset: number
  height: number
}

/** The visible months, and those within `margin` points of them. */
export const getMonthsInView = (
  months: readonly ListedMonth[],
  { offset, height }: Viewport,
  margin = 0,
) =>
  months.filter(
    month => month.top + month.height > offset - margin && month.top < offset + height + margin,
  )
