/*
 * Checks the boundary at nine: 8:59 still gives the same day, 9:00 exactly gives the next one, and
 * both instants lie ahead.
 */
import { getFirstReminderDay, toReminder } from "./reminders"

afterEach(() => jest.useRealTimers())

test.each([
  ["before", new Date(2026, 2, 28, 8, 59), "2026-03-28"],
  ["after", new Date(2026, 2, 28, 9), "2026-03-29"],
])("%s nine the first reminder still lies ahead", (_, now, day) => {
  jest.useFakeTimers({ now })
  expect(getFirstReminderDay()).toBe(day)
  expect(Date.parse(toReminder(day))).toBeGreaterThan(now.getTime())
})
