/*
 * Checks updateCycleTemperatures on a real QueryClient whose cache is filled by hand. One test
 * moves a measure between the lists of two cycles and then deletes another; the other lets a save
 * overtake a read that is still under way.
 */
import { QueryClient } from "@tanstack/react-query"

import type { CycleData } from "@/domain/cycle"

import {
  BASE_TEMPERATURES_QUERY_KEYS,
  type BaseTemperatureMeasure,
  updateCycleTemperatures,
} from "./cycleTemperatures"

const { LIST_CYCLE } = BASE_TEMPERATURES_QUERY_KEYS

const cycle = (id: number, startDate: string): CycleData => ({
  id,
  appUserId: 1,
  startDate,
  durationInDay: 28,
  menstruationDurationInDay: 5,
})
const measure = (id: number, date: string): BaseTemperatureMeasure => ({
  id,
  appUserId: 1,
  date,
  temperature: 36.5,
})

test("a measure stands in the list of the cycle that holds its day, wherever it was before", async () => {
  jest.useFakeTimers({ now: new Date("2024-03-20T12:00:00") })
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })
  const cycles = [cycle(2, "2024-03-01"), cycle(1, "2024-02-02")]
  client.setQueryData(LIST_CYCLE(2), { data: [measure(10, "2024-03-04")] })
  client.setQueryData(LIST_CYCLE(1), { data: [measure(11, "2024-02-20")] })
  const getIds = () =>
    [2, 1].map(id =>
      client
        .getQueryData<{ data: BaseTemperatureMeasure[] }>(LIST_CYCLE(id))
        ?.data.map(({ id }) => id),
    )

  // 1 March is the first day of cycle 2, so a start day belongs to its own cycle; by date, 12 goes
  // before 10.
  await updateCycleTemperatures(client, cycles, measure(12, "2024-03-01"))
  expect(getIds()).toEqual([[12, 10], [11]])
  // Cycle 1 has 28 days from 2 February, so 29 February is its last. The same id must leave the
  // other list.
  await updateCycleTemperatures(client, cycles, measure(12, "2024-02-29"))
  expect(getIds()).toEqual([[10], [11, 12]])
  await updateCycleTemperatures(client, cycles, { id: 11 })
  expect(getIds()).toEqual([[10], [12]])
  // Only lists that were already cached are updated; none is created.
  expect(client.getQueryCache().getAll()).toHaveLength(2)
  jest.useRealTimers()
})

test("an answer that was under way during the save doesn't undo it", async () => {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })
  const queryKey = LIST_CYCLE(1)
  client.setQueryData(queryKey, { data: [] })
  // Replaced by the resolver once the query function runs, so the test decides when the answer
  // comes.
  let answerLate = (_answer: { data: BaseTemperatureMeasure[] }) => {}
  const reading = client.fetchQuery({
    queryKey,
    queryFn: () =>
      new Promise<{ data: BaseTemperatureMeasure[] }>(resolve => {
        answerLate = resolve
      }),
  })
  // If the save cancels the read, this promise rejects; unhandled, that could fail the test.
  reading.catch(() => {})

  await updateCycleTemperatures(client, [cycle(1, "2024-02-02")], measure(12, "2024-02-20"))
  answerLate({ data: [] })
  // Lets the late answer's promise callbacks run before the cache is checked.
  await new Promise(process.nextTick)
  expect(client.getQueryData(queryKey)).toEqual({ data: [measure(12, "2024-02-20")] })
  // The saved list is still marked stale, so a later read fetches what the interrupted one would
  // have brought.
  expect(client.getQueryState(queryKey)?.isInvalidated).toBe(true)
})
