/*
 * Checks the hooks for cycles, cycle preferences and cycle symptoms against a stubbed server.
 * `beforeEach` signs user 7 in and installs one `serve` handler, which answers by URL and reads
 * `preferences` and `isAnswerLost` at each request, so a test steers the next answer by assigning
 * them. Lists of records go through `readWindow`, which honours the date range in the request's
 * filter. The tests compare what the hooks show with what `requests` has recorded.
 */
import { act, configure, renderHook, waitFor } from "@testing-library/react-native"

import { addDays } from "@/domain/calendarDays"
import type { CycleData } from "@/domain/cycle"
import { getDayText } from "@/domain/dates"
import { userCreators } from "@/store/slices/user"

import { useCycleDataList, useSetCycleDataList } from "./cycleData"
import { useCyclePreferences, useUpdateCyclePreferences } from "./cyclePreferences"
import { type CycleSymptomEntry, useCycleSymptomListDay } from "./cycleSymptoms"
import { setBaseURL } from "./http/mainClient"
import { setBearers } from "./session/bearers"
import { TOKENS_QUERY_KEYS } from "./session/tokens"
import { createTestApp, requests, type SeenRequest, serve } from "./testing/services"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("./testing/storage"))

configure({ asyncUtilTimeout: 10_000 })

const dayAgo = (days: number) => addDays(getDayText(), -days)
const cycle = (id: number, ago: number): CycleData => ({
  id,
  appUserId: 7,
  startDate: dayAgo(ago),
  durationInDay: 28,
  menstruationDurationInDay: 5,
})
const symptom = (id: number, ago: number): CycleSymptomEntry => ({
  id,
  appUserId: 7,
  date: dayAgo(ago),
  symptom: "WELL",
})

/**
 * Must stay newest first, as `readWindow` cuts the list at the first entry that is too old.
 */
const CYCLES = [cycle(4, 10), cycle(3, 200), cycle(2, 400), cycle(1, 700)]
const SYMPTOMS = [symptom(3, 2), symptom(2, 60), symptom(1, 61)]

const getFilter = ({ url }: SeenRequest) =>
  JSON.parse(new URL(url).searchParams.get("filter") ?? "{}")

/** A window's records, newest first, and the next older one. */
const readWindow = <Entry,>(
  entries: Entry[],
  getDay: (entry: Entry) => string,
  seen: SeenRequest,
) => {
  const { start, end } = getFilter(seen)
  const getTime = (entry: Entry) => Date.parse(getDay(entry))
  // For a start 300 days ago, the first older cycle is that of 400 days ago at index 2, so the
  // slice keeps ids 4, 3 and 2. With nothing older, `findIndex` gives -1 and the list isn't cut.
  const older = entries.findIndex(entry => getTime(entry) < Date.parse(start))
  return entries
    .slice(0, older < 0 ? undefined : older + 1)
    .filter(entry => getTime(entry) <= Date.parse(end))
}

let app: ReturnType<typeof createTestApp>
let preferences = {}
let isAnswerLost = false

beforeEach(() => {
  app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  app.store.dispatch(userCreators.userSuccess({ id: 7 }))
  setBaseURL("https://main.example")
  setBearers("T1")
  preferences = {}
  isAnswerLost = false
  serve(seen => {
    // Only PUT requests lose their answer, so a read that follows a failed one still gets the
    // current `preferences`.
    if (isAnswerLost && seen.method === "PUT") return undefined
    if (seen.url.includes("preferences")) return { data: preferences }
    if (seen.url.endsWith("/set")) return { data: { result: [cycle(9, 3)], created: true } }
    if (seen.url.includes("symptoms"))
      return { data: readWindow(SYMPTOMS, ({ date }) => date, seen) }
    // The fallback for each URL that no check above has claimed, so new endpoints need their check
    // before it.
    return { data: readWindow(CYCLES, ({ startDate }) => startDate, seen) }
  })
})
afterEach(() => app.client.clear())

test("the list fills itself, and a replacement takes the place of all that was loaded", async () => {
  const { result } = renderHook(
    () => ({
      list: useCycleDataList({ minCount: 6 }),
      set: useSetCycleDataList(),
      preferences: useCyclePreferences(),
    }),
    { wrapper: app.wrapper },
  )
  const getIds = () => result.current.list.data.map(({ id }) => id)
  // Four records are fewer than the `minCount` of 6, so the hook has to go on loading by itself
  // until it has the oldest, 700 days back.
  await waitFor(() => expect(getIds()).toEqual([4, 3, 2, 1]))
  await waitFor(() => expect(result.current.list.hasNextPage).toBe(false))
  expect(result.current.preferences.data).toBeNull()

  // Changes the server's side only: the last expectation holds once the preferences have been read
  // again after the replacement.
  preferences = { cycleNumber: 2 }
  await act(() => result.current.set.mutateAsync({ newCycles: [], oldCycles: ["4"] }))
  await waitFor(() => expect(getIds()).toEqual([9]))
  expect(result.current.list.hasNextPage).toBe(false)
  await waitFor(() => expect(result.current.preferences.data).toEqual({ cycleNumber: 2 }))
})

test("changed preferences show at once, or are read again when the answer was lost", async () => {
  const { result } = renderHook(
    () => ({ preferences: useCyclePreferences(), update: useUpdateCyclePreferences() }),
    { wrapper: app.wrapper },
  )
  await waitFor(() => expect(result.current.preferences.isSuccess).toBe(true))
  preferences = { mode: "MANUAL" }
  await act(() => result.current.update.mutateAsync({ mode: "MANUAL" }))
  await waitFor(() => expect(result.current.preferences.data).toEqual({ mode: "MANUAL" }))
  // No second GET: the new mode was shown without another read.
  expect(requests.map(({ method }) => method)).toEqual(["GET", "PUT"])

  isAnswerLost = true
  preferences = { mode: "PREDICTION" }
  // The rejection is swallowed so that the test can go on to what the hook shows afterwards.
  await act(() => result.current.update.mutateAsync({ mode: "PREDICTION" }).catch(() => undefined))
  await waitFor(() => expect(result.current.preferences.data).toEqual({ mode: "PREDICTION" }))
})

test("only a day before the loaded ones is asked for by itself", async () => {
  const { result, rerender } = renderHook(
    ({ day }: { day: string }) => useCycleSymptomListDay(day),
    {
      wrapper: app.wrapper,
      initialProps: { day: dayAgo(2) },
    },
  )
  const getIds = () => result.current.data?.map(({ id }) => id)
  await waitFor(() => expect(getIds()).toEqual([3]))
  const getSingleDays = () =>
    requests.map(getFilter).flatMap(({ start, end }) => (start === end ? [start] : []))
  // Loading has to settle first, or a late request would blur the count in `before`.
  await waitFor(() => expect(result.current.isFetching).toBe(false))
  const before = getSingleDays().length

  rerender({ day: dayAgo(10) })
  // Checked without waiting: day 10 has no record and must give an empty list at once, with no
  // request for that day.
  expect(getIds()).toEqual([])
  expect(getSingleDays()).toHaveLength(before)
  rerender({ day: dayAgo(60) })
  // With start and end both 60 days ago, `readWindow` returns ids 2 and 1, the latter as the next
  // older one from day 61. The hook must still show id 2 alone.
  await waitFor(() => expect(getIds()).toEqual([2]))
  expect(getSingleDays().slice(before)).toEqual([dayAgo(60)])
})
