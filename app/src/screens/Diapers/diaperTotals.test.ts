/*
 * Checks the counts per day and the averages per week. The clock stands still on Thursday
 * afternoon, 26 March 2026, which fixes both "today" and the borders of the weeks.
 */
import type { DiaperContent, DiaperEntry } from "@/api/diapers"
import { getDayText } from "@/domain/dates"

import {
  getDiaperStatisticsData,
  getDiaperSummaryData,
  getWeeklyDiaperStatsData,
  toDiaperGraph,
} from "./diaperTotals"

let lastId = 0
const diapers = (day: string, content: DiaperContent, count = 1): DiaperEntry[] =>
  Array.from({ length: count }, () => {
    lastId += 1
    // Text without a zone is read as local time, and noon keeps the entry well inside the intended
    // day.
    const date = new Date(`${day}T12:00`)
    return { id: lastId, childId: 1, date: date.toISOString(), day: getDayText(date), content }
  })

beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-26T15:00:00") }))
afterEach(() => jest.useRealTimers())

test("a diaper with both is one urine, one stool and one diaper", () => {
  const entries = [...diapers("2026-03-26", "both"), ...diapers("2026-03-25", "urine")]
  expect(getDiaperSummaryData(entries).slice(0, 3)).toEqual([
    { date: "2026-03-26", urine: 1, stool: 1, total: 1 },
    { date: "2026-03-25", urine: 1, stool: 0, total: 1 },
    { date: "2026-03-24", urine: 0, stool: 0, total: 0 },
  ])
  // Only the newest week is taken. It has four values so far, Monday to Thursday, with urine in
  // the first row and stool in the second.
  const [{ graphBarConfig }] = toDiaperGraph(getDiaperStatisticsData(entries))
  expect(graphBarConfig.map(({ data }) => data.map(({ value }) => value))).toEqual([
    [0, 0, 1, 1],
    [0, 0, 0, 1],
  ])
})

test("averages leave out today and count the days without a diaper", () => {
  const entries = [
    ...diapers("2026-03-26", "both", 9),
    ...diapers("2026-03-24", "stool", 3),
    ...diapers("2026-03-17", "urine", 7),
    ...diapers("2026-03-17", "stool", 7),
    ...diapers("2026-03-16", "both", 7),
    ...diapers("2026-03-09", "urine", 10),
  ]
  // Newest week first. The current one has three finished days, so 3 stools give 1 and today's 9
  // are left out. The week before has 14 urines, 14 stools and 21 diapers over seven days: 2, 2
  // and 3. In the oldest, 10 / 7 is shortened to 1.4.
  expect(getDiaperStatisticsData(entries).map(getWeeklyDiaperStatsData)).toEqual([
    { urine: "0", stool: "1", total: "1" },
    { urine: "2", stool: "2", total: "3" },
    { urine: "1.4", stool: "0", total: "1.4" },
  ])
})
