/*
 * Checks the records of favourites and viewed content, both as pure functions and through the
 * query cache with an imitated service. Before each test a new app is made with a token in its
 * cache and a service that answers with empty data; a test calls `serve` again to change the
 * answers. The cache tests fill the queries first, run a change and then compare the requests sent
 * with what the cache holds, for success and failure. The last tests cover a content service that
 * is down and the order of the library.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { userCreators } from "@/store/slices/user"
import { createConnectionAlerts } from "../http/connectionAlerts"
import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, requests, serve } from "../testing/services"
import { getCategories, orderLibraryAgeLevel, orderLibraryCategories } from "./categories"
import { contentService } from "./contentClients"
import { formatFavorites, setFavoriteViewed, updateFavorites } from "./favouriteRecords"
import { FAVORITES_QUERY_KEYS, useAddAnyFavorite } from "./favourites"
import { saveTrackProgress } from "./viewedContent"
import { addViewedContent, VIEWED_CONTENT_QUERY_KEY } from "./viewedRecords"

// Jest lifts this call above the imports, so the factory loads the test storage itself instead of
// using an imported name.
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

let app: ReturnType<typeof createTestApp>

beforeEach(() => {
  contentService.setURL("https://content.example")
  app = createTestApp()
  // Puts a session token in the cache, so the tests start out signed in.
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  serve(() => ({ data: {} }))
})

// Empties the cache, so that no query or timer of one test lives on into the next.
afterEach(() => app.client.clear())

describe("favourites", () => {
  const bookmarked = { id: 4, bookmarkedAt: "2025-01-01T00:00:00.000Z", lastViewedAt: null }

  test("are added once, removed, and stamped when they are viewed", () => {
    const favorites = { posts: [bookmarked] }
    // Adding an id that is already there keeps the old record, with its first `bookmarkedAt`.
    // Removing an unknown id, on the next line, changes nothing either.
    expect(updateFavorites(favorites, "posts", 4, true).posts).toEqual([bookmarked])
    expect(updateFavorites(favorites, "posts", 5, false).posts).toEqual([bookmarked])
    expect(updateFavorites(favorites, "posts", 4, false).posts).toEqual([])
    // Starts from no favourites at all and adds the guide as already viewed, so both dates must be
    // the same moment. The result still has all eight groups.
    const added = updateFavorites(undefined, "guides", 5, true, true)
    expect(Object.keys(added)).toHaveLength(8)
    expect(added.guides?.[0].lastViewedAt).toBe(added.guides?.[0].bookmarkedAt)
    // With no favourites loaded there is nothing to stamp, and no empty record is made up.
    expect(setFavoriteViewed(undefined, "posts", 4)).toBeUndefined()
    expect(setFavoriteViewed(favorites, "posts", 4)?.posts?.[0].lastViewedAt).not.toBeNull()
    expect(formatFavorites(favorites)).toMatchObject({ article: { 4: true }, fertiTip: {} })
    // `toBe` compares identity: formatting the same object twice has to give the very same result,
    // not an equal copy.
    expect(formatFavorites(favorites)).toBe(formatFavorites(favorites))
  })

  test("change in the cache once the service has accepted them", async () => {
    // The 7 returns as `patient` in the request's body below.
    app.store.dispatch(userCreators.userSuccess({ id: 7 }))
    app.client.setQueryData(FAVORITES_QUERY_KEYS.GET_ALL(), { posts: [bookmarked] })
    // Post 5 is already viewed, and its new favourite is expected to carry a `lastViewedAt` date
    // instead of null.
    app.client.setQueryData(VIEWED_CONTENT_QUERY_KEY, { data: { posts: { 5: true } } })
    const { result } = renderHook(() => useAddAnyFavorite(), app)
    await act(() => result.current.mutateAsync({ id: 5, type: "posts" }))
    expect(requests[0]).toMatchObject({ method: "POST", body: { patient: 7, post: 5 } })
    const getPosts = () =>
      app.client.getQueryData<{ posts: { id: number; lastViewedAt: string | null }[] }>(
        FAVORITES_QUERY_KEYS.GET_ALL(),
      )?.posts
    expect(getPosts()).toMatchObject([{ id: 4 }, { id: 5, lastViewedAt: expect.any(String) }])
    // The refused change rejects, which `catch` swallows. The list must still have two posts, so
    // post 6 was never left in the cache.
    serve(() => ({ status: 500 }))
    await act(() => result.current.mutateAsync({ id: 6, type: "posts" }).catch(() => {}))
    await waitFor(() => expect(result.current.isError).toBe(true))
    expect(getPosts()).toHaveLength(2)
  })
})

describe("viewed content", () => {
  // Records progress on one track of masterclass 1 on top of `oldData`; passing the previous
  // result along builds up a history.
  const record = (track: number, progress: object, oldData?: ReturnType<typeof addViewedContent>) =>
    addViewedContent({
      itemType: "masterclasses",
      itemId: 1,
      trackInfos: { track, ...progress },
      oldData,
    })

  test("a viewed item stands in its group; a masterclass is completed with its known tracks", () => {
    const viewed = addViewedContent({ itemType: "posts", itemId: 7 })
    expect(viewed.data).toMatchObject({ posts: { 7: true }, guides: {}, masterclasses: {} })
    // Track 10 is the one known track and is completed, so the whole masterclass counts as
    // completed.
    const first = record(10, { completed: true })
    expect(first.data.masterclasses[1].completed).toBe(true)
    // A second, unfinished track takes that back. Once track 11 is completed too, the masterclass
    // is completed again.
    const second = record(11, { completed: false, elapsed: 30 }, first)
    expect(second.data.masterclasses[1].completed).toBe(false)
    // The last call doesn't mention `elapsed`, yet the 30 stays: new progress is merged into the
    // track's old record.
    expect(record(11, { completed: true }, second).data.masterclasses[1]).toEqual({
      completed: true,
      10: { completed: true },
      11: { completed: true, elapsed: 30 },
    })
  })

  test("playing takes back every discard first; a failure is answered, never thrown", async () => {
    // Tracks 10 and 11 are both discarded, so playing track 12 has to send three requests: two
    // that undo the discards, then its own progress.
    const discarded = record(11, { discard: true }, record(10, { discard: true }))
    app.client.setQueryData(VIEWED_CONTENT_QUERY_KEY, discarded)
    expect(await saveTrackProgress(app.client, { track: 12, elapsed: 15, discard: false }, 1)).toBe(
      true,
    )
    expect(requests.map(({ body }) => body)).toEqual([
      { trackId: 10, discard: false },
      { trackId: 11, discard: false },
      { trackId: 12, elapsed: 15, discard: false },
    ])
    const { data } =
      app.client.getQueryData<typeof discarded>(VIEWED_CONTENT_QUERY_KEY) ?? discarded
    expect(data.masterclasses[1]).toMatchObject({ 10: { discard: false }, 11: { discard: false } })
    const isOutdated = () => app.client.getQueryState(VIEWED_CONTENT_QUERY_KEY)?.isInvalidated
    // Masterclass 1 was already in the cache, so its records could be updated there without
    // marking the query for a new load.
    expect(isOutdated()).toBe(false)
    serve(() => ({ status: 500 }))
    // A refused request resolves with `false`, and the cache must equal what it held before the
    // call.
    expect(await saveTrackProgress(app.client, { track: 12, discard: true }, 1)).toBe(false)
    expect(app.client.getQueryData(VIEWED_CONTENT_QUERY_KEY)).toEqual({ data })

    // The other tracks of a masterclass that is begun come from the service.
    serve(() => ({ status: 200 }))
    // Masterclass 2 has no record in the cache, so the query must be marked as outdated and be
    // loaded again.
    await saveTrackProgress(app.client, { track: 20, completed: true, discard: false }, 2)
    expect(isOutdated()).toBe(true)
  })
})

test("a content service that is down takes the categories away, not the whole app", async () => {
  serve(() => ({ status: 502 }))
  // Turns the rejection into a value, so its status can be checked and the same error handed to
  // the alerts below.
  const failure = await getCategories({ token: "T1" }).catch(error => error)
  expect(failure).toMatchObject({ status: 502 })
  // The clock is replaced before the alerts are created, so a delayed alert would fall within the
  // five seconds that are then skipped.
  jest.useFakeTimers()
  const dispatch = jest.fn()
  createConnectionAlerts(dispatch)(undefined, failure)
  jest.advanceTimersByTime(5000)
  jest.useRealTimers()
  expect(dispatch).not.toHaveBeenCalled()
})

// A user with children who isn't pregnant gets the pregnancy items last; the other three get them
// first. Within each half categories keep their order, so A, C and B, D stay in sequence, while
// age levels go by month. L5 has no month and stands with L4 at month 0, before L2 at 12.
test.each([
  ["pregnant", false, true, "A C B D", "L3 L1 L4 L5 L2"],
  ["pregnant with children", true, true, "A C B D", "L3 L1 L4 L5 L2"],
  ["with children", true, false, "B D A C", "L4 L5 L2 L3 L1"],
  ["with neither", false, false, "A C B D", "L3 L1 L4 L5 L2"],
])("the library's order for a user %s", (_name, hasChildren, isPregnant, categories, levels) => {
  // All items share id 1, since the order is read from the names. Leaving out `pregnancy` counts
  // as false: B goes with D.
  const toItem = (name: string, pregnancy?: boolean, monthNumber?: number) => ({
    id: 1,
    name,
    pregnancy,
    monthNumber,
    exploreIllustration: undefined,
    exploreCover: undefined,
    age_levels: undefined,
    categories: undefined,
  })
  const namesOf = (items: { name: string }[]) => items.map(({ name }) => name).join(" ")
  const library = [toItem("A", true), toItem("B"), toItem("C", true), toItem("D", false)]
  expect(namesOf(orderLibraryCategories(hasChildren, isPregnant, library))).toBe(categories)
  const ages = [
    toItem("L1", true, 3),
    toItem("L2", false, 12),
    toItem("L3", true, 0),
    toItem("L4", false, 0),
    toItem("L5"),
  ]
  expect(namesOf(orderLibraryAgeLevel(hasChildren, isPregnant, ages))).toBe(levels)
})
