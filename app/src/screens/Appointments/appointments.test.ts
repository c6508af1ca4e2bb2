import { type Appointment, formatAppointment, isOnDay } from "@/api/calendar/appointments"
import { localDate } from "@/domain/dates"

import { endsAfterStart, getStartingValues, toDraft } from "./appointmentForm"
import { getReminders } from "./reminders/getReminders"

const at = (time: string) => localDate(time).valueOf()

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
  expect(formatAppointment({ ...night, start, end: null }).end).toBe(Date.parse(start))
})

test("a new appointment takes half an hour, and can't end after midnight", () => {
  const values = getStartingValues({ initialDate: at("2027-03-28T23:40") }, { firstChildId: 7 })
  expect(values).toMatchObject({ end: "00:10", targetedUser: { type: "child", id: 7 } })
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

test("reminders come on the evening before, for what lies far enough ahead", () => {
  const list = [
    appointment({ id: 1 }),
    appointment({ id: 2, reminder: false }),
    appointment({ id: 3, start: at("2027-03-27T17:00") }),
    appointment({ id: 4, start: at("2027-03-29T17:00"), targetedChildId: null }),
  ]
  const reminders = getReminders(list, ((key: string) => key) as never, at("2027-03-27T12:00"))
  expect(reminders.map(({ id, time, data }) => [id, time, data?.subtype])).toEqual([
    ["appointment-1", at("2027-03-27T18:00"), "calendar"],
    ["appointment-4", at("2027-03-28T18:00"), "pregnancyCalendar"],
  ])
})
