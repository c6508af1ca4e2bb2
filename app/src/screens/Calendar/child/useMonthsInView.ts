/*
 * Tracks which months are visible but publishes them after scrolling has paused, so that queries
 * built on them don't start for months passing by.
 */
import { useCallback, useEffect, useRef, useState } from "react"

import { getMonthFromDay } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"
import type { ListedMonth } from "@/trackers/home/MonthCalendar/months"

/** In ms. Months that are only scrolled past aren't loaded. */
const REST_MS = 200

/** The visible months, updated when scrolling stops. */
export const useMonthsInView = () => {
  // Starts with the current month, so there is something to load before the list first reports.
  const [months, setMonths] = useState(() => [getMonthFromDay(getDayText())])
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: readonly { item: ListedMonth }[] }) => {
      // Each report restarts the wait: reports at 0, 100 and 150 ms lead to one update at 350 ms,
      // with the last report's months.
      clearTimeout(timer.current)
      timer.current = setTimeout(
        () => setMonths(viewableItems.map(({ item }) => item.month)),
        REST_MS,
      )
    },
    [],
  )
  return { months, onViewableItemsChanged }
}
