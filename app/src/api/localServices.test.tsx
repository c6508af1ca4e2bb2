/*
 * Runs the app's API modules against the real services, which a child process serves for all tests
 * here. The process prints its address, and the base URLs and the forwarded requests are then
 * pointed at it. Each test gets a fresh app with its own store and query cache, and `signIn` fills
 * both, so it has to run after `beforeEach` has created `app`. Records written on the server
 * outlive a test; what the app has cached doesn't.
 */
import { spawn } from "node:child_process"
import { resolve } from "node:path"

import { act, configure, renderHook, waitFor } from "@testing-library/react-native"

import { AuthCreators } from "@/store/slices/auth"
import { bootstrapI18n } from "@/translations/i18n"
import { CMSDataProvider, useOrderedAgeLevels, useOrderedCategories } from "./content/categories"
import { contentService } from "./content/contentClients"
import { federatedMultiSearch, multiSearch } from "./content/contentSearch"
import { favorites } from "./content/favourites"
import { getSearchToken } from "./content/searchClient"
import { getErrorStatus } from "./http/errors"
import { httpGet, setBaseURL } from "./http/mainClient"
import { getPaginatedEndpoints, getPaginatedHooks } from "./records/createRecords"
import { auth } from "./session/auth"
import { setBearers } from "./session/bearers"
import { enrichWithJWTExp, getAccessData, storeCredentials } from "./session/credentials"
import { TOKENS_QUERY_KEYS, useTokens } from "./session/tokens"
import { createTestApp, forwardTo, requests, serve } from "./testing/services"

// Jest lifts this call above the imports, so the factory loads its module itself with
// `jest.requireActual` instead of using an imported name.
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("./testing/storage"))

// Answers come from another process here, so `waitFor` may poll for ten seconds instead of the
// library's usual one.
configure({ asyncUtilTimeout: 10_000 })

/** Access tokens of a few seconds: a test can live through their renewal. */
const SERVICES = "./src/app.ts"
/**
 * Evaluated code has no file of its own: the relative import resolves against the working
 * directory that `spawn` sets. The printed address is the only message that the test reads from
 * the process.
 */
const PROGRAM = `
  const { createApp } = await import("${SERVICES}")
  const { address } = await createApp({ tokens: { accessSeconds: 3 } })
  console.log(address)
`

let services: ReturnType<typeof spawn>
let app: ReturnType<typeof createTestApp>

// The promise settles with whichever stream speaks first. Text on stdout is taken as the address,
// while text on stderr before that, even a mere warning, fails the whole suite. Later output
// changes nothing, as a promise settles once.
beforeAll(async () => {
  const args = ["--import", "tsx", "--input-type=module", "--eval", PROGRAM]
  services = spawn(process.execPath, args, { cwd: resolve(__dirname, "../../../server") })
  const address = await new Promise<string>((onReady, onFailure) => {
    services.stdout?.once("data", text => onReady(String(text).trim()))
    services.stderr?.once("data", text => onFailure(new Error(String(text))))
  })
  setBaseURL(`${address}/main`)
  contentService.setURL(`${address}/content`)
  serve(forwardTo(address))
  await bootstrapI18n("fr")
}, 30_000)

afterAll(() => services.kill())

/**
 * Leaves the session in each place that is read later: the refresh token in the credentials, the
 * JWT in the bearers, both in the query cache, and the login in the store. Leaving one out would
 * give a session that is only half signed in.
 */
const signIn = async () => {
  const { data } = await auth.login({ email: "camille@demo.example", password: "Bonjour1" })
  const tokens = enrichWithJWTExp(data.tokens!)
  await storeCredentials({ refreshToken: tokens.refreshToken })
  setBearers(tokens.jwt)
  // Wrapped in `data`, the shape that a login answer has, too.
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: tokens })
  app.store.dispatch(AuthCreators.authLogin({ token: tokens.jwt, isLogged: true }))
  return data.appUser!
}

beforeEach(() => {
  app = createTestApp()
})
afterEach(() => app.client.clear())

interface Bottle {
  id: number
  childId: number
  type: string
  date: string
  bottleMilliliter: number
}

const { useEntityList, useCreateEntity, useEditEntity, useDeleteEntity } = getPaginatedHooks({
  queryKeys: { LIST: ["feed"], CREATE: ["create"], UPDATE: ["update"], DELETE: ["delete"] },
  queries: getPaginatedEndpoints<Bottle>({ baseUrl: "/apifo/child-feeding" }),
  // Zero is 1970, so the lower bound never cuts off a record of this test.
  minimumTimestampGenerator: (_child?: { id: number }) => 0,
  ownerKey: "childId",
  paginationKey: "date",
})

/**
 * The tokens' query is mounted beside the diary, so that the session is kept up in the same tree
 * as the lists and writes.
 */
const useDiary = (child: { id: number }) => {
  useTokens({ enabled: true })
  return {
    list: useEntityList(child),
    create: useCreateEntity(),
    edit: useEditEntity(),
    remove: useDeleteEntity(),
  }
}

test("a diary is paged, written and read again while the tokens are renewed", async () => {
  const { kids = [] } = await signIn()
  const { result } = renderHook(useDiary, { wrapper: app.wrapper, initialProps: kids[0] })
  const getList = () => result.current.list
  await waitFor(() => expect(getList().data.length).toBeGreaterThan(5))
  expect(getList().hasNextPage).toBe(true)

  // Dated now, the bottle belongs to the newest window and shows without paging back.
  const date = new Date().toISOString()
  const bottle = { childId: kids[0].id, type: "BOTTLE", date, bottleMilliliter: 123 }
  const created = await act(() => result.current.create.mutateAsync(bottle))
  const { id } = created.data
  const findCreated = () => getList().data.find(feed => feed.id === id)
  await waitFor(() => expect(findCreated()).toMatchObject(bottle))

  // The pause of 3.5 seconds outlasts the access token's 3, so the edit that follows can't rely on
  // the token from the login.
  await act(() => new Promise(done => setTimeout(done, 3500)))
  const edited = { ...created.data, bottleMilliliter: 150 }
  await act(() => result.current.edit.mutateAsync(edited))
  const monthAgo = Date.now() - 30 * 24 * 3600 * 1000
  act(() => getList().handleDisplayEarlier(monthAgo))
  await waitFor(() => expect(getList().pageParams.at(-1)?.start).toBeLessThan(monthAgo))
  expect(findCreated()?.bottleMilliliter).toBe(150)
  // The list was put together from pages and local changes. Reading all of it again from the
  // server must give exactly the same, or a write has left the cache out of step.
  const shown = getList().data
  await act(() => getList().refetch())
  expect(getList().data).toEqual(shown)

  await act(() => result.current.remove.mutateAsync(id))
  await waitFor(() => expect(findCreated()).toBeUndefined())
  expect(requests.some(({ url }) => url.endsWith("/auth/refresh"))).toBe(true)
  expect(app.store.getState().auth.isLogged).toBe(true)
}, 20_000)

test("two tabs renew the same session side by side", async () => {
  await signIn()
  // Both renewals start before either has an answer. Each JWT is then tried by itself, so the
  // second renewal must not make the first one's token useless.
  const [one, other] = await Promise.all([auth.refreshToken(), auth.refreshToken()])
  for (const { data } of [one, other]) {
    setBearers(data.jwt)
    expect((await httpGet({ url: "/apifo/patients" })).status).toBe(200)
    expect(getAccessData(data.jwt).firstName).toBe("Camille")
  }
})

test("categories, favourites and searches speak the services' language", async () => {
  const { id: appUserId = 0 } = await signIn()
  const { result } = renderHook(
    () => ({ categories: useOrderedCategories(), levels: useOrderedAgeLevels() }),
    {
      wrapper: ({ children }) => (
        <app.wrapper>
          <CMSDataProvider>{children}</CMSDataProvider>
        </app.wrapper>
      ),
    },
  )
  await waitFor(() => expect(result.current.levels?.length).toBeGreaterThan(0))
  await waitFor(() => expect(result.current.categories?.length).toBeGreaterThan(0))

  const { jwt: token } = (await auth.refreshToken()).data
  const { data: search } = await getSearchToken()
  const call = { token: search.token ?? "", locale: "fr" as const }
  const { data: found } = await multiSearch<{ entryId: number }>({
    ...call,
    payload: { collections: ["posts", "guides"] },
  })
  const { entryId: id } = found.results[0].hits[0]
  // No post has this category, and its name holds an apostrophe: the search must answer with an
  // empty list, not fail on the character.
  const { data: merged } = await federatedMultiSearch({
    ...call,
    payload: { ids: { posts: [id] }, collections: ["posts"], category: "it's" },
  })
  expect(merged.hits).toEqual([])

  const favourite = { id, type: "posts", appUserId, token } as const
  await favorites.add(favourite)
  // Added twice on purpose: the list must still hold the entry once, and a single removal must be
  // enough to take it out.
  await favorites.add(favourite)
  const own = await favorites.getAll({ token })
  expect(own.posts?.filter(entry => entry.id === id)).toHaveLength(1)
  await favorites.remove(favourite)
  const left = await favorites.getAll({ token })
  expect(left.posts?.some(entry => entry.id === id)).toBe(false)
  // The token belongs to one user and the id to another, which the server must refuse. The `catch`
  // turns the rejection into a value whose status can be read.
  const foreign = favorites.add({ ...favourite, appUserId: appUserId + 1 })
  expect(getErrorStatus(await foreign.catch((error: unknown) => error))).toBe(403)
})
