import { useMemo } from "react"

import { FIRST_CALENDAR_DAY } from "@/api/calendar/firstDay"
import { addMonths, getDayFromMonth, getDaysInMonth, getMonthFromDay } from "@/domain/calendarDays"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

/**
 * The months of a calendar, up to `monthsAhead` after the current one, with their first and last
 * day.
 */
export const useCalendarRange = (monthsAhead: number) => {
  const month = getMonthFromDay(useRefreshEveryDay())
  return useMemo(() => {
    const maxMonth = addMonths(month, monthsAhead)
    return {
      months: { minMonth: getMonthFromDay(FIRST_CALENDAR_DAY), maxMonth },
      bounds: {
        start: getDayFromMonth(getMonthFromDay(FIRST_CALENDAR_DAY)),
        end: `${maxMonth}-${getDaysInMonth(maxMonth)}`,
      },
    }
  }, [month, monthsAhead])
}
