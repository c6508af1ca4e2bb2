/*
 * Checks the texts for durations and the list of the last seven days. The cases sit at the edges
 * where a text changes its form or its rounding, such as one millisecond before a full hour.
 */
import {
  formatDuration,
  formatSeconds,
  formatSecondsToHours,
  formatSecondsToMinutes,
  getDurationLabel,
  getDurationToDayLabel,
  getLastSevenDays,
} from "./durations"

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

// The first four formats take seconds, the last two milliseconds. Clock texts keep their leading
// zeros, and hours may go beyond two digits.
test.each<[(duration: number) => string, [number, string][]]>([
  [
    formatSeconds,
    [
      [0, "00:00:00"],
      [3725, "01:02:05"],
      [360_000, "100:00:00"],
    ],
  ],
  [
    formatSecondsToMinutes,
    [
      [59, "00:59"],
      [3725, "62:05"],
    ],
  ],
  [
    formatSecondsToHours,
    [
      [5430, "01:31"],
      [3599, "01:00"],
      [3600, "01:00"],
      [29, "00:00"],
    ],
  ],
  [
    formatDuration,
    [
      [59, "59s"],
      [60, "1m"],
      [89, "1m"],
      [90, "2m"],
      [150, "3m"],
    ],
  ],
  [
    getDurationLabel,
    [
      [MINUTE - 1, "0min"],
      [HOUR, "1h"],
      [61 * MINUTE, "1h 1min"],
      [HOUR - 1, "59min"],
    ],
  ],
  [
    (milliseconds: number) => getDurationToDayLabel(milliseconds, "d"),
    [
      [DAY - 1, "23h 59min"],
      [DAY, "1d 0h"],
      [3 * DAY + 5 * HOUR + 59 * MINUTE, "3d 5h"],
    ],
  ],
])("%p", (format, cases) => {
  for (const [duration, text] of cases) expect(format(duration)).toBe(text)
})

test("a duration takes other unit names", () => {
  expect(getDurationLabel(90 * MINUTE, "m")).toBe("1h 30m")
})

test("the last seven days are calendar days, also over a change of the clocks", () => {
  expect(getLastSevenDays("2024-03-03")).toEqual([
    "2024-02-26",
    "2024-02-27",
    "2024-02-28",
    "2024-02-29",
    "2024-03-01",
    "2024-03-02",
    "2024-03-03",
  ])
  // Where the clocks change on March 30, going back 6 times 24 hours from half past midnight would
  // end at 23:30 on March 25, a day too early.
  expect(getLastSevenDays(new Date(2025, 3, 1, 0, 30))[0]).toBe("2025-03-26")
  // The reverse in autumn: with a change on October 26, 144 hours back from 23:30 would end on
  // October 22, a day too late.
  expect(getLastSevenDays(new Date(2025, 9, 27, 23, 30))[0]).toBe("2025-10-21")
})
