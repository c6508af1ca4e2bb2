import { type UseQueryResult, useQueries } from "@tanstack/react-query"
import { useCallback } from "react"

import { inSession } from "@/api/http/authenticatedQuery"
import { joinReadings } from "@/design/Loaded"
import { addDays, addMonths, getDayFromMonth, getMonthFromDay } from "@/domain/calendarDays"
import { localDate } from "@/domain/dates"
import { getJournals, getToolPart, type ToolParts } from "@/navigation/toolRegistry"
import type { TrackerEntry } from "@/trackers/tracker"

/** The tools whose entries the calendar shows. */
const getSources = () =>
  getJournals().flatMap(({ tool }) => {
    const source = getToolPart(tool, "calendar")
    return source ? [{ ...source, picto: tool.pictogram }] : []
  })

/** The most days of neighbouring months that are shown in a month's first or last week. */
const DAYS_BESIDE = 6

/** The query for a tracker's entries in a month, including the days of neighbouring months. */
const getMonthQuery = ({ between }: ToolParts["calendar"], childId: number, month: string) => {
  const start = addDays(getDayFromMonth(month), -DAYS_BESIDE)
  const end = addDays(getDayFromMonth(addMonths(month, 1)), DAYS_BESIDE)
  return {
    queryKey: [...between.key, childId, month],
    queryFn: inSession(() =>
      between.read(childId, { start: localDate(start), end: localDate(end) }),
    ),
    // The other parent may have added something.
    refetchOnMount: "always" as const,
    refetchOnWindowFocus: "always" as const,
  }
}

type Answer = UseQueryResult<TrackerEntry[]>

const getDays = ({ data = [] }: Answer) => data.map(({ day }) => day)

/** The days with entries in these months, for each tracker. */
export const useTrackedMonths = (childId: number, months: readonly string[]) =>
  useQueries({
    queries: getSources().flatMap(source =>
      months.map(month => getMonthQuery(source, childId, month)),
    ),
    combine: useCallback(
      (answers: Answer[]) =>
        getSources().map(({ picto }, index) => {
          const own = answers.slice(index * months.length, (index + 1) * months.length)
          return { picto, days: [...new Set(own.flatMap(getDays))] }
        }),
      [months.length],
    ),
  })

/** The entries of a day, for each tracker. */
export const useTrackedDay = (childId: number, day: string) =>
  useQueries({
    queries: getSources().map(source => getMonthQuery(source, childId, getMonthFromDay(day))),
    combine: useCallback(
      (answers: Answer[]) => ({
        reading: joinReadings(...answers),
        trackers: answers.map(({ data = [] }, index) => ({
          tracker: getSources()[index].tracker,
          entries: data.filter(entry => entry.day === day),
        })),
      }),
      [day],
    ),
  })
