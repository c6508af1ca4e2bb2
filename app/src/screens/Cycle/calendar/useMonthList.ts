/*
 * Keeps the index of the shown month in a list that runs from the latest month back to the oldest.
 */
import { useMemo, useState } from "react"

import { addMonths, getMonthFromDay } from "@/domain/calendarDays"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

interface MonthListOptions {
  futureMonthCount?: number
  maxPastMonth?: number
}

/** The months of the calendar, the latest one first; it opens on the current one. */
export const useMonthList = ({
  futureMonthCount = 0,
  maxPastMonth = 100,
}: MonthListOptions = {}) => {
  const [currentMonth, setCurrentMonth] = useState(futureMonthCount)
  const latest = addMonths(getMonthFromDay(useRefreshEveryDay()), futureMonthCount)
  const monthsToRender = useMemo(() => {
    // Future months, the current one and the past ones: 0 + 1 + 100 = 101 by default. With two
    // future months the current one has index 2, which is why the state starts at
    // futureMonthCount.
    const count = futureMonthCount + 1 + maxPastMonth
    return Array.from({ length: count }, (_, index) => addMonths(latest, -index))
  }, [latest, futureMonthCount, maxPastMonth])
  return { currentMonth, setCurrentMonth, monthsToRender }
}
