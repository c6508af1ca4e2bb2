/*
 * Keeps the range of months a list has shown. It starts as a single month and is widened by the
 * list's visibility callback; neither end moves back inward. The starting month is read once, so
 * later changes of the option have no effect.
 */
import { useCallback, useState } from "react"
import { differenceInMonths, getMonthFromDay } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"
import type { ListedMonth } from "./months"

interface SeenMonthsOptions {
  initialMonthToRender?: string
  trackOldestMonth?: boolean
  trackNewestMonth?: boolean
}

/** How far back and forward the user has scrolled in a `CalendarList`, to load older data. */
export const useSeenMonths = ({
  initialMonthToRender,
  trackOldestMonth = true,
  trackNewestMonth = true,
}: SeenMonthsOptions = {}) => {
  const [initialMonth] = useState(() => initialMonthToRender ?? getMonthFromDay(getDayText()))
  const [oldestMonth, setOldestMonth] = useState(initialMonth)
  const [newestMonth, setNewestMonth] = useState(initialMonth)

  // The updates work from the previous state, so the callback stays the same while scrolling and
  // changes only with the two options.
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: readonly { item: ListedMonth }[] }) => {
      const first = viewableItems[0]?.item.month
      const last = viewableItems.at(-1)?.item.month
      // The difference is positive if `first` is earlier. With 2024-03 as oldest, 2024-01 replaces
      // it and 2024-05 doesn't. Items are expected oldest first.
      if (trackOldestMonth && first)
        setOldestMonth(oldest => (differenceInMonths(first, oldest) > 0 ? first : oldest))
      if (trackNewestMonth && last)
        setNewestMonth(newest => (differenceInMonths(newest, last) > 0 ? last : newest))
    },
    [trackOldestMonth, trackNewestMonth],
  )

  return { oldestMonth, newestMonth, onViewableItemsChanged }
}
