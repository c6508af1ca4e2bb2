/*
 * Checks on which days an appointment falls, how the form's values become a draft and when
 * reminders come. The reminder functions are given `now`, so the results don't hang on when the
 * tests run.
 */
import { type Appointment, formatAppointment, isOnDay } from "@/api/calendar/appointments"
import { localDate } from "@/domain/dates"

import { endsAfterStart, getStartingValues, toDraft } from "./appointmentForm"
import { getReminders, getReminderTime, getTimes } from "./reminders/getReminders"

const at = (time: string) => localDate(time).valueOf()

/**
 * In 2027 most of Europe puts the clocks forward on 28 March. In such a time zone, a morning hour
 * counted in milliseconds from midnight would come out an hour off.
 */
const appointment = (fields: Partial<Appointment>): Appointment => ({
  id: 1,
  familyId: 1,
  title: "Check-up",
  start: at("2027-03-28T00:15"),
  end: at("2027-03-28T00:45"),
  day: "2027-03-28",
  reminder: true,
  targetedChildId: 7,
  ...fields,
})

test("an appointment over midnight belongs to both days, one without an end to its own", () => {
  const night = appointment({ start: at("2027-01-01T23:00"), end: at("2027-01-02T01:00") })
  const days = ["2026-12-31", "2027-01-01", "2027-01-02", "2027-01-03"]
  expect(days.filter(day => isOnDay(night, day))).toEqual(["2027-01-01", "2027-01-02"])
  const start = "2027-01-01T10:00:00.000Z"
  // Without an end, the start serves as the end.
  expect(formatAppointment({ ...night, start, end: null }).end).toBe(Date.parse(start))
})

test("a new appointment takes half an hour, and can't end after midnight", () => {
  const values = getStartingValues({ initialDate: at("2027-03-28T23:40") }, { firstChildId: 7 })
  expect(values).toMatchObject({ end: "00:10", targetedUser: { type: "child", id: 7 } })
  // "00:10" is read on the day of the start and so lies before 23:40. An end equal to the start is
  // refused as well.
  expect(endsAfterStart(values)).toBe(false)
  expect(endsAfterStart({ ...values, end: "23:40" })).toBe(false)
  expect(endsAfterStart({ ...values, end: "23:50" })).toBe(true)
})

test("what isn't changed about a stored appointment stays", () => {
  const stored = appointment({
    targetedAppUserId: 3,
    targetedChildId: null,
    description: "Fasting",
  })
  // The user 9 is passed in to show that the stored target, 3, wins.
  expect(toDraft(getStartingValues({ appointment: stored }, { userId: 9 }))).toEqual({
    title: "Check-up",
    start: new Date(stored.start).toISOString(),
    end: new Date(stored.end).toISOString(),
    reminder: true,
    description: "Fasting",
    targetedAppUserId: 3,
    targetedChildId: null,
  })
})

const t = ((key: string) => key) as never

test("reminders come on the evening before, and what is planned later at the next good moment", () => {
  const list = [
    appointment({ id: 1, start: at("2027-03-28T07:15") }),
    appointment({ id: 2, reminder: false }),
    appointment({ id: 3, start: at("2027-03-27T17:00") }),
    appointment({ id: 4, start: at("2027-03-29T17:00"), targetedChildId: null }),
  ]
  // At noon on the 27th, the evening before appointment 3 has passed and so has 08:00, which
  // leaves 16:00, an hour ahead. The other two still get 18:00 on the evening before. The order
  // follows the starts of the appointments.
  const reminders = getReminders(list, t, { now: at("2027-03-27T12:00") })
  expect(reminders.map(({ id, time, data }) => [id, time, data?.subtype])).toEqual([
    ["appointment-3", at("2027-03-27T16:00"), "calendar"],
    ["appointment-1", at("2027-03-27T18:00"), "calendar"],
    ["appointment-4", at("2027-03-28T18:00"), "pregnancyCalendar"],
  ])
})

// For 10:30 the morning reminder at 08:00 is early enough. For 07:30 it isn't, so an hour ahead is
// taken. For 04:00 that would be 03:00, before the first permitted hour, so there is none.
test.each([
  ["the next morning", "2027-03-28T10:30", "2027-03-28T08:00"],
  ["early the next morning", "2027-03-28T07:30", "2027-03-28T06:30"],
  ["in the night", "2027-03-28T04:00", undefined],
])("made at nine in the evening for %s", (_, start, expected) => {
  const now = at("2027-03-27T21:00")
  expect(getReminderTime(at(start), now)).toBe(expected && at(expected))
})

test("one reminder is enough, until the appointment is moved", () => {
  const checkUp = appointment({ start: at("2027-03-28T10:30") })
  const [reminder] = getReminders([checkUp], t, { now: at("2027-03-27T12:00") })
  // The known time is 18:00. At 19:00 it has come, so 08:00 the next morning isn't used for a
  // second reminder. The new start changes the key, and the moved appointment counts as not yet
  // reminded of.
  const known = getTimes([checkUp], [reminder], {}, at("2027-03-27T12:00"))
  const later = { known, now: at("2027-03-27T19:00") }
  expect(getReminders([checkUp], t, later)).toEqual([])
  expect(getReminders([{ ...checkUp, start: at("2027-03-28T11:00") }], t, later)).toHaveLength(1)
})
