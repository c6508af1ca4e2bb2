/*
 * Renders a single month outside a list, working out its number of weeks from the user's first
 * weekday.
 */
import { memo } from "react"
import { getWeeksInMonth } from "@/domain/calendarDays"
import { CalendarMonthItem, type MonthProps } from "./CalendarMonthItem"
import { DayItem } from "./DayItem"
import { DEFAULT_DAY_ITEM_HEIGHT } from "./months"
import { usePreferredFirstWeekDay } from "./usePreferredFirstWeekDay"

/** One month by itself. */
const SingleMonth = <Item,>(props: MonthProps<Item> & { month: string }) => (
  <CalendarMonthItem
    {...props}
    numberOfWeeks={getWeeksInMonth(props.month, usePreferredFirstWeekDay())}
  />
)

/**
 * `memo` loses the type parameter `Item`, so the cast restores it.
 */
export const Calendar = Object.assign(SingleMonth, {
  Memo: memo(SingleMonth) as typeof SingleMonth,
  DayItem,
  styles: CalendarMonthItem.styles,
  defaultDayItemHeight: DEFAULT_DAY_ITEM_HEIGHT,
})
