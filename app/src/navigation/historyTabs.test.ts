/*
 * Checks the number and order of history tabs for daily tips, weekly activities and cycle tips.
 * Time stands still on 20 March 2026, so the expected counts follow from the start dates alone.
 */
import {
  getDtHistoryTabs,
  getFertiTipsHistoryTabs,
  getWeeklyActivityHistoryTabs,
  type HistoryTabArgs,
} from "./historyTabs"

beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-20T00:30:00") }))
afterEach(() => jest.useRealTimers())

/** The number in each tab's title; today's has none. */
const numbersOf = (tabs: HistoryTabArgs) =>
  tabs.map(({ options = {} }) => Object.values(options)[0] ?? "today")

test.each([
  ["2026-03-17", [3, 2, 1, "today"]],
  ["2026-03-20", ["today"]],
  ["2026-05-01", ["today"]],
])("daily tips since %s", (start, expected) => {
  expect(numbersOf(getDtHistoryTabs(start))).toEqual(expected)
})

test("daily tips go back 30 days", () => {
  const tabs = getDtHistoryTabs("2026-02-03")
  expect(tabs).toHaveLength(31)
  expect(tabs[0]).toEqual({ key: "DAILY_TIPS_HISTORY.TABS_PREFIX", options: { dayNumber: 30 } })
  expect(tabs[30]).toEqual({ key: "DAILY_TIPS_HISTORY.TAB_TODAY" })
})

// The second birthday of the first child was seven days ago, which makes one full week and two
// tabs; a day less leaves only the current week.
test.each([
  ["2024-03-13", [1, 0]],
  ["2024-03-14", [0]],
  ["2025-06-01", [0]],
  ["2023-03-20", [3, 2, 1, 0]],
])("weekly activities of a child born on %s", (birthDay, expected) => {
  expect(numbersOf(getWeeklyActivityHistoryTabs(birthDay))).toEqual(expected)
})

// Only the first cycle is limited by its position: 9 is cut to 4, while 0 and NaN become 1.
test.each([
  [3, 1, 4],
  [1, 2, 2],
  [1, 9, 4],
  [1, 0, 1],
  [1, Number.NaN, 1],
])("cycle %s at position %s has %s tabs", (cycleNumber, cyclePosition, count) => {
  expect(getFertiTipsHistoryTabs({ cycleNumber, cyclePosition })).toHaveLength(count)
})
