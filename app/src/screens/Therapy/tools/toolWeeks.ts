import type { TherapyTool } from "@/api/therapyRecords"
import { getWeek, type TherapyToolEntry } from "@/api/therapyTools"
import { type DateValue, localDate } from "@/domain/dates"

export interface ToolWeek {
  start: DateValue
  end: DateValue
  values: TherapyToolEntry[]
}

export interface ToolLine {
  toolSlug: string
  title: string
  /** From the week of the first answer to the current one. */
  data: ToolWeek[]
}

/** The answers to each tool, week by week; a tool without any is left out. */
export const buildToolLines = (
  tools: readonly TherapyTool[],
  answers: readonly TherapyToolEntry[],
  now = localDate(),
): ToolLine[] =>
  tools.flatMap(({ slug, title }) => {
    const own = answers.filter(answer => answer.slug === slug)
    if (!own.length) return []
    const first = own.map(({ date }) => date).sort()[0]
    const { start: newest } = getWeek(now)
    const { start: oldest } = getWeek(localDate(first))
    // An hour more or less when clocks change makes no other number of weeks.
    const count = Math.max(0, Math.round(newest.diff(oldest, "week", true))) + 1
    const data = Array.from({ length: count }, (_, place) => {
      const { start, end } = getWeek(now.subtract(count - 1 - place, "week"))
      const isInWeek = ({ date }: TherapyToolEntry) =>
        !localDate(date).isBefore(start) && !localDate(date).isAfter(end)
      return { start, end, values: own.filter(isInWeek) }
    })
    return [{ toolSlug: slug, title, data }]
  })

/** Monday's answer first; of two on one day the earlier one counts. */
export const getWeekColumns = (values: readonly TherapyToolEntry[]) => {
  const sorted = [...values].sort((one, other) => one.date.localeCompare(other.date))
  return Array.from({ length: 7 }, (_, column) =>
    sorted.find(({ date }) => (localDate(date).day() + 6) % 7 === column),
  )
}
