import { useCallback, useEffect, useRef, useState } from "react"

import { getMonthFromDay } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"
import type { ListedMonth } from "@/trackers/home/MonthCalendar/months"

/** Months that only fly past aren't worth a request. */
const REST_MS = 200

/** The months at which the user has come to rest. */
export const useMonthsInView = () => {
  const [months, setMonths] = useState(() => [getMonthFromDay(getDayText())])
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: readonly { item: ListedMonth }[] }) => {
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
