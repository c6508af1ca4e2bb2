import { useEffect, useRef } from "react"

import { getFirstDayShown } from "@/domain/calendarDays"
import { type DateValue, localDate } from "@/domain/dates"
import { usePreferredFirstWeekDay } from "@/trackers/home/MonthCalendar/usePreferredFirstWeekDay"

interface PagedList {
  handleDisplayEarlier: (date: DateValue) => void
}

/** Loads lists back to the first visible day of the oldest visible month. */
export const useReadBack = (oldestMonth: string, lists: readonly PagedList[]) => {
  const newest = useRef(lists)
  newest.current = lists
  const firstDay = getFirstDayShown(oldestMonth, usePreferredFirstWeekDay())
  // A list continues by itself; after a failure it waits for the next month.
  useEffect(() => {
    for (const list of newest.current) list.handleDisplayEarlier(localDate(firstDay))
  }, [firstDay])
}
