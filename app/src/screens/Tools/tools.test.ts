import { placeMark } from "./card/Timeline"
import { findNewest, isToolStale } from "./staleness"

const HOUR = 3_600_000
const hoursAgo = (hours: number) => Date.now() - hours * HOUR

test.each([
  ["child-feed", hoursAgo(14 * 24 + 23), false],
  ["child-feed", hoursAgo(15 * 24), true],
  ["user-weight", hoursAgo(180 * 24), false],
  ["user-weight", hoursAgo(181 * 24 + 2), true],
  ["child-sleep", hoursAgo(-5), false],
  ["child-diaper", undefined, true],
] as const)("%s with its newest entry at %s", (tool, date, isStale) => {
  expect(isToolStale(tool, date)).toBe(isStale)
})

test("the newest entry has the latest date, and of equal ones comes last", () => {
  const entries = ["2026-03-02", "2026-03-05", "2026-03-05", "2026-03-01"].map((date, id) => ({
    date,
    id,
  }))
  expect(findNewest(entries, ({ date }) => date)?.id).toBe(2)
  expect(findNewest<{ date: string }>([], ({ date }) => date)).toBeUndefined()
})

test("a mark fills its part of the day, be that of 23 hours", () => {
  const window = { min: 0, max: 23 * HOUR }
  expect(placeMark({ start: 0, end: 23 * HOUR }, window)).toEqual({ left: 0, width: 1 })
  expect(placeMark({ start: 11.5 * HOUR, end: 23 * HOUR }, window)).toEqual({
    left: 0.5,
    width: 0.5,
  })
})
