/*
 * Tests the paginated record hooks against a small service kept in memory: `answer` reads and
 * changes `feeds`, and `serve` puts it behind the requests. The tests fill `feeds`, open a diary,
 * and compare the ids it shows with the requests it took. `startApp` comes before each test, so no
 * cache or hooks are shared between them. Replacing the handler with `serve` in mid-test simulates
 * failures and late answers.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"
import { setBaseURL } from "../http/mainClient"
import { setBearers } from "../session/bearers"
import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, requests, type SeenRequest, serve } from "../testing/services"
import { getPaginatedEndpoints, getPaginatedHooks } from "./createRecords"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

const DAY = 24 * 3600 * 1000

interface Feed {
  id: number
  childId: number
  date: string
  comment?: string
}

const createKind = () =>
  getPaginatedHooks({
    queryKeys: { LIST: ["feed"], CREATE: ["create"], UPDATE: ["update"], DELETE: ["delete"] },
    queries: getPaginatedEndpoints<Feed>({ baseUrl: "/apifo/feeds" }),
    // Bounds how far back the list can go; the oldest record in these tests is from 2016, just
    // inside.
    minimumTimestampGenerator: (_child?: { id: number }) => Date.parse("2015-01-01"),
    // The service stores dates as text, so a `Date` in the list proves that this conversion has
    // run.
    formatOutput: feed => ({ ...feed, date: new Date(feed.date) }),
    ownerKey: "childId",
    paginationKey: "date",
  })

const CHILD = { id: 5 }

let app: ReturnType<typeof createTestApp>
let feeds: Feed[]
let feedHooks: ReturnType<typeof createKind>

/** The service's engine: a window's records, newest first, and the next older one. */
const list = ({ url }: SeenRequest) => {
  // Dates are compared as text, which gives the order in time because the ISO strings share one
  // format and UTC. The one older record tells the list that there is more, and from when.
  const { start, end } = JSON.parse(String(new URL(url).searchParams.get("filter")))
  const sorted = [...feeds].sort((one, other) => (one.date < other.date ? 1 : -1))
  const inside = sorted.filter(({ date }) => date >= start && date <= end)
  const older = sorted.find(({ date }) => date < start)
  return older ? [...inside, older] : inside
}

const answer = (request: SeenRequest) => {
  // A slow run also renews its session.
  if (!request.url.includes("/apifo/feeds")) return { status: 400 }
  // Without an id at its end the address gives NaN, which equals no id. The record then counts as
  // new: with three feeds stored, it gets the id 1003.
  const id = Number(request.url.split("/").at(-1))
  if (request.method === "GET") return { data: list(request) }
  if (request.method === "DELETE") {
    feeds = feeds.filter(feed => feed.id !== id)
    return { status: 204 }
  }
  const known = feeds.find(feed => feed.id === id)
  const sent = request.body as Partial<Feed>
  // What is sent is laid over the stored record, so fields that an edit leaves out keep their
  // value. The id comes last and can't be changed by the body.
  const stored = { childId: 5, date: "", ...known, ...sent, id: known?.id ?? 1000 + feeds.length }
  feeds = [...feeds.filter(feed => feed.id !== stored.id), stored]
  return { data: stored }
}

/**
 * Ids rise as dates fall: `createFeeds(10, 2)` gives id 1 an age of one second and id 10 one of 18
 * days more. That second keeps the newest record in the past, so a window that ends now includes
 * it.
 */
const createFeeds = (count: number, daysApart: number) =>
  Array.from({ length: count }, (_, at) => ({
    id: at + 1,
    childId: CHILD.id,
    date: new Date(Date.now() - 1000 - at * daysApart * DAY).toISOString(),
  }))

const useDiary = () => ({
  list: feedHooks.useEntityList(CHILD),
  create: feedHooks.useCreateEntity(),
  edit: feedHooks.useEditEntity(),
  remove: feedHooks.useDeleteEntity(),
})

/**
 * Hands out the result object, not its value: `current` has to be read anew after each change.
 */
const openDiary = async () => {
  const { result } = renderHook(useDiary, { wrapper: app.wrapper })
  await waitFor(() => expect(result.current.list.isSuccess).toBe(true))
  return result
}

const idsOf = (diary: Awaited<ReturnType<typeof openDiary>>) =>
  diary.current.list.data.map(({ id }) => id)

/**
 * The hooks are created anew with each app. The token in the cache is the one that `setBearers`
 * has set.
 */
const startApp = () => {
  app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  feedHooks = createKind()
  serve(answer)
}

beforeEach(() => {
  setBaseURL("https://main.example")
  setBearers("T1")
  startApp()
})

afterEach(() => app.client.clear())

test("a list reaches back window by window, as far as it is asked, across empty stretches", async () => {
  // The ten feeds lie 0 to 18 days back, and id 99 lies years before them, with nothing between.
  feeds = [...createFeeds(10, 2), { id: 99, childId: 5, date: "2016-05-01T08:00:00.000Z" }]
  const diary = await openDiary()
  // The window's four, and the next older one.
  expect(idsOf(diary)).toEqual([1, 2, 3, 4, 5])
  expect(diary.current.list.data[0].date).toBeInstanceOf(Date)
  expect(requests).toHaveLength(1)

  // Ten days back takes one more window. It brings ids 6 and 7, and id 8 as the next older one.
  act(() => diary.current.list.handleDisplayEarlier(Date.now() - 10 * DAY))
  await waitFor(() => expect(idsOf(diary)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]))
  expect(requests).toHaveLength(2)

  act(() => diary.current.list.handleDisplayEarlier(0))
  await waitFor(() => expect(diary.current.list.hasNextPage).toBe(false))
  expect(idsOf(diary)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 99])
  // Two more requests are enough to cross the empty years: id 99 arrives as the next older record
  // of one window, and its date tells where to go on.
  expect(requests).toHaveLength(4)
  expect(diary.current.list.pageParams.at(-1)?.start).toBeLessThan(Date.parse("2016-05-02"))
})

test("writes show at once, without a refetch", async () => {
  feeds = createFeeds(3, 2)
  const diary = await openDiary()
  // One day old, the new record belongs between id 1, from just now, and id 2, from two days ago.
  const date = new Date(Date.now() - DAY).toISOString()
  await act(() => diary.current.create.mutateAsync({ childId: 5, date }))
  await waitFor(() => expect(idsOf(diary)).toHaveLength(4))
  const [, created] = idsOf(diary)
  expect(idsOf(diary)).toEqual([1, created, 2, 3])
  // The new date makes the oldest record the newest, so the edit must also move it within the
  // list.
  await act(() => diary.current.edit.mutateAsync({ id: 3, date: new Date().toISOString() }))
  await waitFor(() => expect(idsOf(diary)).toEqual([3, 1, created, 2]))
  await act(() => diary.current.remove.mutateAsync(1))
  await waitFor(() => expect(idsOf(diary)).toEqual([3, created, 2]))
  expect(requests.filter(({ method }) => method === "GET")).toHaveLength(1)
})

test("an edit changes what the form has changed, and keeps the other parent's words", async () => {
  const date = new Date(Date.now() - 1000).toISOString()
  const opened = { id: 1, childId: 5, date, comment: "Calm" }
  feeds = [opened]
  const diary = await openDiary()
  const later = new Date(Date.now() - 500).toISOString()

  // The other parent has moved the date after the form was opened. As the form didn't touch the
  // date, the edit must not send its outdated one back.
  feeds = [{ ...opened, date: later }]
  await act(() =>
    diary.current.edit.mutateAsync({ ...opened, comment: "Calm, then sleep", before: opened }),
  )
  expect(feeds).toEqual([{ ...opened, date: later, comment: "Calm, then sleep" }])

  // Now both have changed the comment. The service here merely overwrites fields, so the joined
  // text has to come from the hooks.
  feeds = [{ ...opened, comment: "Calm, with Dad" }]
  await act(() => diary.current.edit.mutateAsync({ ...opened, comment: "A burp", before: opened }))
  expect(feeds[0].comment).toBe("Calm, with Dad\nA burp")
})

test("an entry that the other parent has deleted goes", async () => {
  feeds = createFeeds(2, 1)
  const diary = await openDiary()
  // From here on a refetch would get a 404 as well, so the entry can leave only through the hooks'
  // own change to the cached list.
  serve(() => ({ status: 404 }))
  await act(() => diary.current.edit.mutateAsync({ id: 1, comment: "Late" }).catch(() => {}))
  await waitFor(() => expect(idsOf(diary)).toEqual([2]))
})

test.each([
  ["deleted", (diary: ReturnType<typeof useDiary>) => diary.remove.mutateAsync(5)],
  [
    "moved into the window",
    (diary: ReturnType<typeof useDiary>) =>
      diary.edit.mutateAsync({ id: 5, date: new Date().toISOString() }),
  ],
])("older history stays within reach when its first entry is %s", async (_name, change) => {
  // The diary opens with ids 1 to 5, of which 5 is the next older one beyond the window. When it
  // goes or moves up, id 6 has to take its place, or the way to the older records would be lost.
  feeds = createFeeds(8, 2)
  const diary = await openDiary()
  await act(() => change(diary.current))
  await waitFor(() => expect(idsOf(diary)).toContain(6))
  expect(diary.current.list.hasNextPage).toBe(true)
})

test("an answer that is older than a write doesn't undo it", async () => {
  feeds = createFeeds(3, 2)
  const diary = await openDiary()
  let release = () => {}
  const isHeld = new Promise<void>(resolve => {
    release = resolve
  })
  let isFirst = true
  serve(async request => {
    // The answer is made before the wait, so it holds the three old records even though it arrives
    // after the write.
    const before = answer(request)
    if (request.method === "GET" && isFirst) {
      isFirst = false
      await isHeld
    }
    return before
  })
  // The refetch starts first and is released last. Its outdated list must not remove the new
  // record, so four are expected.
  act(() => void diary.current.list.refetch())
  await act(() => diary.current.create.mutateAsync({ childId: 5, date: new Date().toISOString() }))
  release()
  await waitFor(() => expect(diary.current.list.isFetching).toBe(false))
  expect(idsOf(diary)).toHaveLength(4)
})

test("a failed older window is not asked for again and again", async () => {
  feeds = createFeeds(10, 2)
  const diary = await openDiary()
  serve(() => ({ status: 400 }))
  act(() => diary.current.list.handleDisplayEarlier(0))
  await waitFor(() => expect(diary.current.list.isFetchNextPageError).toBe(true))
  // Leaves time for repeated attempts to show up. The one request counted is the failed window.
  await act(() => new Promise(resolve => setTimeout(resolve, 30)))
  expect(requests).toHaveLength(1)
  expect(idsOf(diary)).toHaveLength(5)
  serve(answer)
  // Asking again by hand must still work after the failure.
  act(() => diary.current.list.handleDisplayEarlier(Date.now() - 10 * DAY))
  await waitFor(() => expect(idsOf(diary)).toHaveLength(8))
})

test("five years of records are as quick to change as a week's", async () => {
  const measure = async (count: number) => {
    startApp()
    // Eight records a day: 50 cover about six days, and 15,000 cover 1,875 days, a little over
    // five years.
    feeds = createFeeds(count, 1 / 8)
    const diary = await openDiary()
    act(() => diary.current.list.handleDisplayEarlier(0))
    await waitFor(() => expect(diary.current.list.data).toHaveLength(count), { timeout: 30_000 })
    // The engine above isn't what is measured: from here on a write is answered as it comes.
    serve(({ body }) => ({ data: { ...(body as Feed), id: 77 } }))
    const times: number[] = []
    for (let round = 0; round < 12; round++) {
      const start = performance.now()
      // Odd rounds date the record back by half the list's span, even ones to now. Each edit after
      // the first thus has to move it across half the list.
      const date = new Date(Date.now() - ((round % 2) * count * DAY) / 16).toISOString()
      await act(() => diary.current.edit.mutateAsync({ id: 77, childId: 5, date }))
      times.push(performance.now() - start)
    }
    app.client.clear()
    // The seventh of twelve sorted times is about the median, so a single slow round doesn't
    // count.
    return times.sort((one, other) => one - other)[6]
  }
  const week = await measure(50)
  const years = await measure(15_000)
  // The limit is relative to the machine's speed: if the short list takes 4 ms, the long one may
  // take up to 18. A cost that grew with the 300 times longer list would go far beyond it.
  expect(years).toBeLessThan(2 * week + 10)
}, 60_000)
