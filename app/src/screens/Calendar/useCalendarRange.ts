import { useMemo } from "react"

import { FIRST_CALENDAR_DAY } from "@/api/calendar/firstDay"
import { addMonths, getDayFromMonth, getDaysInMonth, getMonthFromDay } from "@/domain/calendarDays"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

/** The months of a calendar, which ends so many after the current one, and their days. */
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
