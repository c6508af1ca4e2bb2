/*
 * Checks what the days of a cycle are drawn as, and the order of the history. A cycle is written
 * as a string with a letter for each day, so that one comparison covers its length and all its
 * days.
 */
import type { CycleData } from "@/domain/cycle"
import type { Pregnancy } from "@/domain/user"

import { getCycleDays, getHistoryItems } from "./historyItems"

const cycle = (startDate: string, durationInDay = 28, id = 1): CycleData => ({
  id,
  appUserId: 1,
  startDate,
  durationInDay,
  menstruationDurationInDay: 5,
})

const LETTERS = { ordinary: ".", period: "p", fertile: "f", ovulation: "o" }
const draw = (...args: Parameters<typeof getCycleDays>) =>
  getCycleDays(...args)
    .map(day => LETTERS[day])
    .join("")

const today = "2024-03-20"
const current = { isCurrent: true, withFertility: true }
const past = { isCurrent: false, withFertility: true }

// From 4 February to 20 March are 46 days, but the very late cycle has 45 letters, as has the past
// one of 50 days: that is the cap. In the cycle of 17 days the fertile days fall into the period
// and win over it, which leaves a single "p".
test.each([
  ["the tenth day", cycle("2024-03-11"), current, "ppppp....f"],
  ["a late period", cycle("2024-02-15"), current, `ppppp....ffffof${".".repeat(20)}`],
  ["a very late one", cycle("2024-02-04"), current, `ppppp....ffffof${".".repeat(30)}`],
  ["observation", cycle("2024-03-06"), { ...current, withFertility: false }, "ppppp.........."],
  ["a past cycle", cycle("2024-01-01"), past, `ppppp....ffffof${".".repeat(13)}`],
  ["a long one", cycle("2023-01-01", 50), past, `ppppp${".".repeat(26)}ffffof${".".repeat(8)}`],
  ["a short one", cycle("2023-01-01", 17), past, "ffofp............"],
])("the days of %s", (_, data, options, expected) => {
  expect(draw(data, options, today)).toBe(expected)
})

test("cycles and pregnancies stand in one history, a cycle before a pregnancy of the same day", () => {
  const pregnancy = { id: 7, start: "2023-02-01" } as Pregnancy
  // The second cycle starts on the day of the pregnancy. Equal starts keep the order in which they
  // were merged, cycles first.
  const cycles = [cycle("2024-03-01", 28, 3), cycle("2023-02-01", 28, 2), cycle("2023-01-01")]
  const items = getHistoryItems(cycles, [pregnancy])
  expect(items.map(({ key }) => key)).toEqual(["cycle-3", "cycle-2", "pregnancy-7", "cycle-1"])
})
