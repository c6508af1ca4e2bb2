import { useMemo, useState } from "react"

import { addMonths, getMonthFromDay } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"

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
  const monthsToRender = useMemo(() => {
    const latest = addMonths(getMonthFromDay(getDayText()), futureMonthCount)
    const count = futureMonthCount + 1 + maxPastMonth
    return Array.from({ length: count }, (_, index) => addMonths(latest, -index))
  }, [futureMonthCount, maxPastMonth])
  return { currentMonth, setCurrentMonth, monthsToRender }
}
