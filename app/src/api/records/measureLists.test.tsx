/*
 * Checks how lists of dated measures change, first on updateMeasureList alone and then through the
 * height and weight hooks. The hook tests set the service's answers with serve, render the hooks
 * inside the test app, and wait for the first read before they write. What they then expect is the
 * list the hooks show, and in places the body or the number of requests. The app is built anew
 * before each test, so no cached list passes from one to the next.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import {
  useAddChildHeight,
  useDeleteChildHeight,
  useEditChildHeight,
  useGetChildHeightList,
} from "../childGrowth"
import { setBaseURL } from "../http/mainClient"
import { setBearers } from "../session/bearers"
import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, requests, type SeenRequest, serve } from "../testing/services"
import {
  useAddUserWeight,
  useEditUserWeight,
  useGetUserWeightList,
  useGetUserWeightPreviousPregnancyList,
} from "../userWeights"
import { updateMeasureList } from "./measureLists"

// Jest's Babel plugin lifts this call above the imports, so the factory loads the test storage
// itself instead of using an imported name.
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

let app: ReturnType<typeof createTestApp>

beforeEach(() => {
  setBaseURL("https://main.example")
  setBearers("T1")
  app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
})
afterEach(() => app.client.clear())

const open = <Hooks,>(useHooks: () => Hooks) =>
  renderHook(useHooks, { wrapper: app.wrapper }).result

/**
 * Counts reads only, so a test can tell a list changed in the cache from one that was fetched
 * again.
 */
const readsOf = (path: string) =>
  requests.filter(({ method, url }) => method === "GET" && url.endsWith(path)).length

test("a list stays in the order of its days, and of one day in that of its ids", () => {
  const list = [
    { id: 9, date: "2026-03-01" },
    { id: 10, date: "2026-03-02" },
  ]
  // Each case starts from the same two entries, because updateMeasureList returns a new array and
  // leaves the given one as it was.
  const idsAfter = (...change: [Parameters<typeof updateMeasureList>[0]]) =>
    updateMeasureList(...change, list).map(({ id }) => id)
  // 11 shares its day with 9, so the ids decide between them, and 10 follows a day later.
  expect(idsAfter({ newMeasure: { id: 11, date: "2026-03-01" } })).toEqual([9, 11, 10])
  expect(idsAfter({ newMeasure: { id: 8, date: "2026-03-02" } })).toEqual([9, 8, 10])
  // A known id replaces its entry: the old 9 is filtered out, and the new one sorts by its new
  // day, behind 10.
  expect(idsAfter({ newMeasure: { id: 9, date: "2026-03-05" } })).toEqual([10, 9])
  expect(idsAfter({ deletedMeasureId: 9, newMeasure: { id: 12, date: "2026-04-01" } })).toEqual([
    10, 12,
  ])
  // Without a new measure its id becomes NaN, which equals no real id, so only 10 goes.
  expect(idsAfter({ deletedMeasureId: 10 })).toEqual([9])
})

const useHeights = () => ({
  list: useGetChildHeightList(5),
  add: useAddChildHeight(),
  edit: useEditChildHeight(),
  remove: useDeleteChildHeight(),
})

/** Stores what is sent. */
const keep = ({ method, url, body }: SeenRequest) =>
  method === "DELETE" ? {} : { data: { id: Number(url.split("/").at(-1)) || 100, ...Object(body) } }

test("heights travel in metres and are read in centimetres; writes show without a refetch", async () => {
  // One height is text and one has too many decimals: "0.7" has to be read as 70, and 0.6549 as
  // 65.5, rounded to one decimal.
  const stored = [
    { id: 1, childId: 5, date: "2026-03-01", height: "0.7" },
    { id: 2, childId: 5, date: "2026-03-20", height: 0.6549 },
  ]
  serve(request => (request.method === "GET" ? { data: stored } : keep(request)))
  const heights = open(useHeights)
  const values = () => heights.current.list.data?.map(({ value }) => value)
  await waitFor(() => expect(values()).toEqual([70, 65.5]))

  const measure = { childId: 5, date: "2026-03-10", value: 65.4 }
  await act(() => heights.current.add.mutateAsync(measure))
  // The comparison is exact, so a floating-point remainder from turning 65.4 into metres would
  // fail here.
  expect(requests.at(-1)?.body).toEqual({ childId: 5, date: "2026-03-10", height: 0.654 })
  await waitFor(() => expect(values()).toEqual([70, 65.4, 65.5]))
  await act(() => heights.current.edit.mutateAsync({ ...measure, id: 1, value: 71 }))
  await waitFor(() => expect(values()).toEqual([71, 65.4, 65.5]))
  await act(() => heights.current.remove.mutateAsync({ id: 2, childId: 5 }))
  await waitFor(() => expect(values()).toEqual([71, 65.4]))
  // Three writes later there is still the one read from the start.
  expect(readsOf("/all/5")).toBe(1)
})

test("what is saved after a failed load makes the list be read again", async () => {
  let isDown = true
  serve(request => {
    if (request.method !== "GET") return keep(request)
    return isDown ? { status: 404 } : { data: [{ id: 100, childId: 5, date: "", height: 0.7 }] }
  })
  const heights = open(useHeights)
  await waitFor(() => expect(heights.current.list.isError).toBe(true))
  // The service has to answer again before the write, since the new read follows directly on it.
  isDown = false
  await act(() => heights.current.add.mutateAsync({ childId: 5, date: "2026-03-10", value: 70 }))
  await waitFor(() => expect(heights.current.list.data).toHaveLength(1))
})

/**
 * Both lists are mounted together, so a write that lands in the wrong one shows.
 */
const useWeights = () => ({
  current: useGetUserWeightList(),
  previous: useGetUserWeightPreviousPregnancyList(),
  add: useAddUserWeight(),
  edit: useEditUserWeight(),
})

test("a weighing stays with its pregnancy", async () => {
  serve(request => {
    if (request.method !== "GET") return keep(request)
    const weights = (id: number) => [{ id, date: "2026-03-01", weight: "60.5" }]
    // The previous pregnancy's weights come wrapped in an object, the current ones as a bare
    // array. The ids differ, so an id tells which list an entry belongs to.
    return { data: request.url.endsWith("previous") ? { weights: weights(1) } : weights(2) }
  })
  const hooks = open(useWeights)
  const read = () => [
    hooks.current.previous.data?.weights?.map(({ weight }) => weight),
    hooks.current.current.data?.map(({ weight }) => weight),
  ]
  await waitFor(() => expect(read()).toEqual([[60.5], [60.5]]))
  await act(() => hooks.current.add.mutateAsync({ date: "2026-03-05", weight: 61 }))
  await waitFor(() => expect(read()).toEqual([[60.5], [60.5, 61]]))
  // The edit names no pregnancy. Id 1 is only in the previous list, and the current one must not
  // gain it as a new entry.
  await act(() => hooks.current.edit.mutateAsync({ id: 1, date: "2026-03-01", weight: 59 }))
  await waitFor(() => expect(read()).toEqual([[59], [60.5, 61]]))
})
