/*
 * Pins down the rules that the booking and the list of upcoming consultations rely on: how slots
 * are grouped and labelled, the practice's clock, the time limits for joining and cancelling, and
 * how lists and stored payments change. The helpers build small inputs, and the tests call the
 * functions and the reducer directly, with no screen or server. Dates are fixed, so the results
 * don't depend on today's date.
 */
import { changeUpcoming, type ServerConsultation, withChildren } from "@/api/consultations"
import { getForeignZone, getPracticeOffset } from "@/domain/practiceTime"
import { GENDER } from "@/domain/user"
import {
  consultationAppointment,
  appointmentCreators as creators,
} from "@/store/slices/consultationAppointment"

import { getAvailableSlotsData, getSlotLabels } from "./booking/availableSlots"
import { canCancel, checkIfActive } from "./upcoming/consultationTimes"

/**
 * Text that is no date gives an Invalid Date for start and end instead of throwing, which the
 * first test uses.
 */
const slot = (start: string, minutes = 20) => {
  const startDate = new Date(start)
  return { startDate, endDate: new Date(startDate.getTime() + minutes * 60_000) }
}

test("each start stands once, under the day on which it begins here", () => {
  // Built from local parts (month 11 is December), so the expected days hold in whatever zone the
  // test runs. The slot ends at 00:10 the next day but still belongs to the 24th.
  const late = new Date(2026, 11, 24, 23, 50).toISOString()
  const early = new Date(2026, 11, 25, 0, 10).toISOString()
  // The 40-minute slot has the same start as the 20-minute one, so the first is kept. The days
  // stay in the order of the input, the 25th before the 24th.
  const days = getAvailableSlotsData([slot(early), slot(late), slot(late, 40), slot("none")])
  expect([...days]).toEqual([
    ["2026-12-25", [slot(early)]],
    ["2026-12-24", [slot(late)]],
  ])
})

test("the hour that comes twice in the night of the clock change is told apart", () => {
  const hours = [0, 1].map(hour => ({
    ...slot("2026-10-25T00:20:00Z"),
    startDate: Object.assign(new Date(2026, 9, 25, 2, 20), {
      // Counts minutes behind UTC, so -120 is UTC+2 and -60 is UTC+1. Both slots read 02:20 on the
      // clock, and only such a repeated label gets its zone.
      getTimezoneOffset: () => -120 + hour * 60,
    }),
  }))
  const other = { ...slot("2026-10-25T08:00:00Z"), startDate: new Date(2026, 9, 25, 9, 0) }
  expect(getSlotLabels([...hours, other])).toEqual(["02:20 UTC+2", "02:20 UTC+1", "09:00"])
})

test.each([
  ["2026-03-29T00:59:59Z", 60],
  ["2026-03-29T01:00:00Z", 120],
  ["2026-10-25T00:59:59Z", 120],
  ["2026-10-25T01:00:00Z", 60],
  ["2026-12-31T23:30:00Z", 60],
])("at %s the practice is %i minutes ahead of UTC", (time, offset) => {
  // The pairs of rows lie one second apart, around 01:00 UTC, when the clock changes.
  const date = new Date(time)
  expect(getPracticeOffset(date)).toBe(offset)
  // Turns the sign round: 330 minutes ahead makes getTimezoneOffset return -330, shown as
  // "UTC+5:30". A device with the practice's own offset gets no zone.
  const zoneOf = (minutes: number) =>
    getForeignZone(Object.assign(new Date(time), { getTimezoneOffset: () => -minutes }))
  expect(zoneOf(offset)).toBeUndefined()
  expect(zoneOf(330)).toBe("UTC+5:30")
  expect(zoneOf(-210)).toBe("UTC-3:30")
})

test("a call opens after the fifth minute before it, cancelling ends 24 hours before", () => {
  const start = new Date("2026-12-24T10:00:00Z")
  const before = (minutes: number) => start.getTime() - minutes * 60_000
  // Both limits are exclusive: exactly 5 minutes before is still too early to join, and exactly
  // 1440 minutes before is too late to cancel.
  expect([5, 4.99].map(minutes => checkIfActive(start, before(minutes)))).toEqual([false, true])
  expect([1440, 1440.01].map(minutes => canCancel(start, before(minutes)))).toEqual([false, true])
})

/**
 * The start is a day of December as two digits, since it is put into the ISO text as it is.
 */
const consultation = (id: number, start: string, childId = 1): ServerConsultation => ({
  ...{ id, childId, start: `2026-12-${start}T10:00:00Z`, end: `2026-12-${start}T10:20:00Z` },
})

test("the upcoming list has each consultation once, in order", () => {
  const list = [consultation(1, "20"), consultation(2, "22")]
  // Each call begins with the same list, so changeUpcoming must not alter it, or consultation 3
  // would turn up in the later results.
  const ids = (change: Parameters<typeof changeUpcoming>[1]) =>
    changeUpcoming(list, change).map(({ id }) => id)
  expect(ids({ created: consultation(3, "21") })).toEqual([1, 3, 2])
  // A known id replaces the old entry and is sorted again: 1 moves from the 20th to the 23rd,
  // behind 2.
  expect(ids({ created: consultation(1, "23") })).toEqual([2, 1])
  expect(ids({ deletedId: 1 })).toEqual([2])
})

test("a consultation without its child, or without anything, spoils no list", () => {
  const child = { id: 1, firstName: "Léa", sex: GENDER.F, birthDay: "2026-07-01" }
  // Consultation 1 names child 9, who isn't in the list, so it is left out like the null.
  const list = withChildren([consultation(1, "20", 9), null, consultation(2, "22")], [child])
  expect(list.map(({ id, child }) => [id, child.firstName])).toEqual([[2, "Léa"]])
})

test("what is paid stays to be booked, whatever is booked or paid meanwhile", () => {
  const sleep = { id: "pi_1", categoryId: 3 }
  const feeding = { id: "pi_2", categoryId: 2 }
  // Starts from undefined, so the reducer supplies its initial state, and replays the actions in
  // order.
  const paidAfter = (...actions: Parameters<typeof consultationAppointment>[1][]) =>
    actions.reduce(consultationAppointment, undefined)?.paidIntent
  const { setPaidIntent, setReason, resetAppointment } = creators
  expect(paidAfter(setPaidIntent(sleep), setReason("a"), resetAppointment())).toEqual(sleep)
  const both = [setPaidIntent(sleep), setPaidIntent(feeding)]
  expect(paidAfter(...both)).toEqual(feeding)
  // Clearing the latest payment brings back the one before it, so a null doesn't empty the state
  // while an earlier payment is waiting.
  expect(paidAfter(...both, setPaidIntent(null), resetAppointment())).toEqual(sleep)
  expect(paidAfter(...both, setPaidIntent(sleep), setPaidIntent(null))).toEqual(feeding)
  expect(paidAfter(...both, setPaidIntent(null), setPaidIntent(null))).toBeNull()
})
