/*
 * Checks the figures derived from sessions: rests, total duration, dates across midnight and the
 * limits between pain labels. The sessions come from a small builder, so each case lists only
 * times, durations and pain levels.
 */
import { orderContractions } from "@/api/contractions"
import type { ContractionSession } from "@/domain/contractions"

import {
  getContractionDashboardData,
  getContractionHistoryData,
  getContractionRecapData,
} from "./contractionData"

/** Contractions given by their start, duration in seconds and pain level. */
const createSession = (...list: [string, number, number][]): ContractionSession => {
  // The times carry no zone and are parsed as local, so the expected hours hold in any time zone.
  const contractions = list.map(([time, durationSeconds, painLevel]) => ({
    date: new Date(time).toISOString(),
    durationSeconds,
    painLevel,
  }))
  // The session starts at the first contraction given, so cases list theirs oldest first and need
  // at least one.
  return { id: 1, pregnancyId: 7, date: contractions[0].date, contractions }
}

test("the rest before a contraction counts from the end of the one before", () => {
  // The first ends at 10:01, hence a rest of 4 minutes; the second ends at 10:05:50, hence the
  // total.
  const session = createSession(["2026-03-25T10:00", 60, 3], ["2026-03-25T10:05", 50, 8])
  expect(getContractionRecapData(session)).toEqual([
    { number: 2, startTime: "10:05", duration: "50s", painLevel: "bad", interval: "4m" },
    { number: 1, startTime: "10:00", duration: "1m", painLevel: "good", interval: undefined },
  ])
  expect(getContractionDashboardData(session)).toEqual({
    startTime: "10:00",
    totalDuration: "00:05:50",
    totalContractions: 2,
  })
})

test("a session beyond midnight bears the date of its first contraction", () => {
  // The last contraction ends at 00:10, 20 minutes after the start. The mean pain of 3.5 still
  // counts as good.
  const session = createSession(["2026-03-25T23:50", 45, 3], ["2026-03-26T00:09", 60, 4])
  const row = { startTime: "23:50", endTime: "00:10", date: "25 mars 2026", duration: "20m" }
  expect(getContractionHistoryData(session)).toEqual({ ...row, painLevel: "good" })
  const reversed = { ...session, contractions: [...session.contractions].reverse() }
  expect(orderContractions(reversed)).toEqual(session)
})

// The means are 3.5, about 3.67, 7 and about 7.33, so each limit is tested at its value and just
// above it.
test.each([
  [[3, 4], "good"],
  [[3, 4, 4], "neutral"],
  [[7, 7], "neutral"],
  [[7, 7, 8], "bad"],
])("pains of %j are %s on average", (pains, label) => {
  const list = pains.map((pain): [string, number, number] => ["2026-03-25T10:00", 45, pain])
  expect(getContractionHistoryData(createSession(...list)).painLevel).toBe(label)
})
