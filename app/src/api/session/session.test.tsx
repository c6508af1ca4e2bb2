/*
 * Runs the session's token handling with the app's own hooks, store and query cache against a
 * server that lives in the test. `signIn` puts one set of tokens into storage, the clients'
 * headers, the cache and the store; what the hooks then send is answered by `serve` and recorded
 * in `requests`. The tests judge by the number and order of those requests and by the token they
 * carried. `issued` numbers the tokens: T1 comes from the sign-in, T2 from the first renewal. Each
 * `serve` call also empties `requests`, so counts start at the latest one.
 */
import { focusManager } from "@tanstack/react-query"
import { act, render, renderHook, waitFor } from "@testing-library/react-native"
import { View } from "react-native"

import { captureException } from "@/platform/vendors/crashReporting"
import { AuthCreators } from "@/store/slices/auth"

import {
  useAuthenticatedQuery,
  useInfiniteAuthenticatedQuery,
  useMutationCall,
} from "../http/authenticatedQuery"
import { httpGet, httpPost, setBaseURL } from "../http/mainClient"
import { createTestApp, createToken, requests, type SeenRequest, serve } from "../testing/services"
import { setBearers } from "./bearers"
import {
  type AccessTokens,
  clearCredentials,
  enrichWithJWTExp,
  getCredentials,
  storeCredentials,
} from "./credentials"
import { TOKENS_QUERY_KEYS, useTokens } from "./tokens"

jest.mock("@/platform/vendors/crashReporting", () => ({
  captureException: jest.fn(),
  captureMessage: jest.fn(),
}))

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

/**
 * In seconds. `enrichWithJWTExp` takes the larger of 570 (95 %) and 540 (a minute less), so these
 * tokens are due for renewal 570 s after they came.
 */
const LIFETIME = 600
const DAY = 24 * 3600 * 1000
const URL_OF_DATA = "/apifo/data"

let app: ReturnType<typeof createTestApp>
let issued: number

const isRenewal = ({ url }: SeenRequest) => url.endsWith("/auth/refresh")
const countRenewals = () => requests.filter(isRenewal).length
const getToken = ({ headers }: SeenRequest) => headers.authorization?.replace("jwt ", "")

const issueTokens = (): AccessTokens => {
  issued++
  return {
    jwt: createToken(`T${issued}`),
    refreshToken: createToken(`R${issued}`),
    jwtExpiresIn: LIFETIME,
    refreshTokenExpiresIn: 9000,
  }
}

/** A server that renews tokens and answers the rest with `answer`. */
const serveSession = (answer: (request: SeenRequest) => ReturnType<Parameters<typeof serve>[0]>) =>
  serve(request => (isRenewal(request) ? { data: issueTokens() } : answer(request)))

/**
 * `age` in ms moves back both the deadline and the time of the cache entry. With the deadline
 * alone `getValidTokens` would ask for a renewal, but `fetchQuery` would find an entry younger
 * than 540 s (0.9 of the lifetime) and give back the old tokens.
 */
const signIn = async (age = 0) => {
  const tokens = enrichWithJWTExp(issueTokens())
  await storeCredentials({ refreshToken: tokens.refreshToken })
  setBearers(tokens.jwt)
  app.client.setQueryData(
    TOKENS_QUERY_KEYS,
    { data: { ...tokens, jwtExp: Number(tokens.jwtExp) - age } },
    { updatedAt: Date.now() - age },
  )
  app.store.dispatch(AuthCreators.authLogin({ token: tokens.jwt, isLogged: true }))
  return tokens
}

/**
 * In ms: tokens received 600 s ago with a deadline after 570 s are 30 s overdue.
 */
const OUTDATED = LIFETIME * 1000

const readData = () => httpGet<{ value: number }>({ url: URL_OF_DATA })

const useData = (name = "data") =>
  useAuthenticatedQuery({ queryKey: [name], queryFn: readData, select: ({ data }) => data.value })

const Reader = ({ name, onToken }: { name: string; onToken: (token?: string) => void }) => {
  useAuthenticatedQuery({
    queryKey: [name],
    queryFn: ({ token }) => {
      onToken(token)
      return readData()
    },
  })
  return null
}

const useScaled = ({ factor }: { factor: number }) => {
  const { data, error, refetch } = useAuthenticatedQuery({
    queryKey: ["scaled"],
    queryFn: readData,
    // Depends on a prop that isn't in the query key, so a selection kept from an earlier render
    // would show in the result.
    select: answer => {
      if (!factor) throw new Error("No factor")
      return answer.data.value * factor
    },
  })
  return { data, error, refetch }
}

/** Two screens' data below the app shell, which renews the tokens. */
const useShell = () => {
  useTokens({ enabled: true })
  return { first: useData("first"), second: useData("second") }
}

const useSave = () =>
  useMutationCall({
    // Returns the token it was handed, so that a test can compare it with the one in the request's
    // header.
    mutationFn: async (value: number, { token }) => {
      await httpPost({ url: URL_OF_DATA, params: { data: { value } } })
      return token
    },
  })

beforeEach(async () => {
  setBaseURL("https://main.example")
  focusManager.setFocused(true)
  issued = 0
  app = createTestApp()
  serveSession(() => ({ data: { value: 1 } }))
})

afterEach(() => app.client.clear())

test("ten queries with an outdated token share one renewal and get the new token", async () => {
  await signIn(OUTDATED)
  const received: (string | undefined)[] = []
  const names = Array.from({ length: 10 }, (_, at) => `query ${at}`)
  const readers = names.map(name => (
    <Reader key={name} name={name} onToken={token => received.push(token)} />
  ))
  render(<View>{readers}</View>, app)
  await waitFor(() => expect(received).toHaveLength(10))
  await waitFor(() => expect(app.client.isFetching()).toBe(0))
  expect(countRenewals()).toBe(1)
  // All ten got the same token, and it is the renewed one; a single T1 among them would make the
  // set larger.
  expect(new Set(received)).toEqual(new Set([createToken("T2")]))
})

test("a token without a deadline is used as it is", async () => {
  const tokens = await signIn()
  // Without `jwtExp` there is nothing to compare with the clock, and `getValidTokens` returns the
  // entry at once.
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { ...tokens, jwtExp: undefined } })
  const { result } = renderHook(useData, { wrapper: app.wrapper })
  await waitFor(() => expect(result.current.data).toBe(1))
  expect(countRenewals()).toBe(0)
})

test("a wrong clock renews nothing; one that jumps ahead renews once", async () => {
  const realNow = Date.now
  let offset = -2 * DAY
  // Set before the sign-in, because the deadline is counted on the device's clock: two days
  // behind, it still lies 570 s ahead of that clock's now.
  const clock = jest.spyOn(Date, "now").mockImplementation(() => realNow() + offset)
  await signIn()
  const readAgain = async (name: string) => {
    const { result } = renderHook(() => useData(name), { wrapper: app.wrapper })
    await waitFor(() => expect(result.current.data).toBe(1))
  }
  await readAgain("first")
  expect(countRenewals()).toBe(0)
  // From two days behind to one day ahead: the deadline is long past, so the second read renews
  // and the third uses what that left in the cache.
  offset = DAY
  await readAgain("second")
  await readAgain("third")
  expect(countRenewals()).toBe(1)
  clock.mockRestore()
})

describe("after an answer 401", () => {
  test("the tokens are renewed once and the refused queries asked again", async () => {
    const old = await signIn()
    // Only T1 is refused. Once the renewal brings another `jwt`, the effect in `useTokens`
    // refetches the active queries that failed with 401.
    serveSession(request =>
      getToken(request) === old.jwt ? { status: 401 } : { data: { value: 2 } },
    )
    const { result } = renderHook(useShell, { wrapper: app.wrapper })
    await waitFor(() => expect(result.current.first.data).toBe(2))
    await waitFor(() => expect(result.current.second.data).toBe(2))
    expect(countRenewals()).toBe(1)
    expect(app.store.getState().auth.token).toBe(createToken("T2"))
  })

  test("a query refused with the new token, too, keeps its error and renews no more", async () => {
    await signIn()
    serveSession(() => ({ status: 401 }))
    const { result } = renderHook(useShell, { wrapper: app.wrapper })
    // Two queries, each asked once with T1 and once with T2; with the one renewal that makes the
    // five requests below.
    await waitFor(() => expect(requests.length - countRenewals()).toBe(4))
    // Leaves time for a further round of renewal and refetch, which would raise the counts below.
    await act(() => new Promise(resolve => setTimeout(resolve, 50)))
    expect(result.current.first.error).toMatchObject({ status: 401 })
    expect(countRenewals()).toBe(1)
    expect(requests).toHaveLength(5)
    // Only a 401 to the renewal itself closes the session, not one to a query.
    expect(app.store.getState().auth.isLogged).toBe(true)
  })

  test("a request overtaken by a renewal is repeated with the new token", async () => {
    const old = await signIn()
    serveSession(async request => {
      if (getToken(request) !== old.jwt) return { data: { value: 3 } }
      // The renewal finishes while the T1 request is still open, so its 401 arrives when T2 is
      // already in the cache and must not cause a second renewal.
      await app.client.refetchQueries({ queryKey: TOKENS_QUERY_KEYS })
      return { status: 401 }
    })
    const { result } = renderHook(
      () => {
        useTokens({ enabled: true })
        return useData()
      },
      { wrapper: app.wrapper },
    )
    await waitFor(() => expect(result.current.data).toBe(3))
    expect(countRenewals()).toBe(1)
  })
})

test("a refused renewal is made once and ends the session", async () => {
  await signIn(OUTDATED)
  serve(request => (isRenewal(request) ? { status: 401 } : { data: {} }))
  renderHook(() => useTokens({ enabled: true }), { wrapper: app.wrapper })
  await waitFor(() => expect(app.store.getState().auth.isLogged).toBe(false))
  // `password` marks a user who only has to enter the password again.
  expect(app.store.getState().auth.password).toBe(true)
  // A 401 is excluded from the retries of the tokens query, so one request is all.
  expect(requests).toHaveLength(1)
  await httpGet({ url: URL_OF_DATA })
  expect(getToken(requests[1])).toBeUndefined()
})

test("a server that is down for a while leaves the session, which renews when it is back", async () => {
  await signIn(OUTDATED)
  let isDown = true
  serve(request => {
    // The renewal gets a 503 and other requests find no network. Neither is a 401, so `useTokens`
    // keeps the session.
    if (isDown) return isRenewal(request) ? { status: 503 } : undefined
    return isRenewal(request) ? { data: issueTokens() } : { data: { value: 4 } }
  })
  const { result } = renderHook(
    () => {
      useTokens({ enabled: true })
      return useData()
    },
    { wrapper: app.wrapper },
  )
  await waitFor(() => expect(result.current.isError).toBe(true))
  expect(app.store.getState().auth.isLogged).toBe(true)
  isDown = false
  await act(() => result.current.refetch())
  await waitFor(() => expect(result.current.data).toBe(4))
})

test("nothing is renewed or signed out while the observer is disabled", async () => {
  await signIn(OUTDATED)
  serve(() => ({ status: 401 }))
  renderHook(() => useTokens(), { wrapper: app.wrapper })
  // Puts a 401 into the tokens entry itself, as a refused renewal would, but through `readData`,
  // so it doesn't count as a renewal.
  await app.client.fetchQuery({ queryKey: TOKENS_QUERY_KEYS, queryFn: readData }).catch(() => {})
  await act(async () => {})
  expect(countRenewals()).toBe(0)
  expect(app.store.getState().auth.isLogged).toBe(true)
})

test.each([
  ["the sign-out", null],
  ["the next user's sign-in", "theirs"],
])("tokens arriving after %s are dropped", async (_, refreshToken) => {
  await signIn(OUTDATED)
  // The session ends while the renewal is under way: credentials are cleared, and perhaps
  // replaced, before the answer with new tokens leaves. Storage must then hold null or "theirs",
  // not the late refresh token.
  serve(async () => {
    setBearers("")
    await clearCredentials()
    if (refreshToken) await storeCredentials({ refreshToken })
    return { data: issueTokens() }
  })
  const { result } = renderHook(useData, { wrapper: app.wrapper })
  await waitFor(() => expect(result.current.isError).toBe(true))
  expect(await getCredentials()).toMatchObject({ refreshToken })
})

test.each([
  ["an answer", { data: { value: 1 } }],
  ["a failure", { status: 500 }],
])("%s to a write reaches nobody once its session has ended", async (_, answer) => {
  await signIn()
  let arrive = () => {}
  const arrival = new Promise<void>(done => {
    arrive = done
  })
  serveSession(async () => {
    await arrival
    return answer
  })
  // One spy for the hook's callbacks, the call's callbacks and both outcomes of the promise.
  const heard = jest.fn()
  const callbacks = { onSuccess: heard, onError: heard, onSettled: heard }
  const { result } = renderHook(
    () => useMutationCall({ mutationFn: () => httpPost({ url: URL_OF_DATA }), ...callbacks }),
    { wrapper: app.wrapper },
  )
  // The promise isn't returned to `act`: it is expected never to settle, and waiting for it would
  // hang the test.
  await act(async () => {
    result.current.mutateAsync(undefined, callbacks).then(heard, heard)
  })
  await waitFor(() => expect(requests).toHaveLength(1))
  await act(async () => {
    app.store.dispatch(AuthCreators.authLogout())
    // By the time the answer arrives someone is signed in again, so looking at `isLogged` only
    // then would let it through; the end in between has to be remembered.
    await signIn()
    arrive()
    await new Promise(done => setTimeout(done, 20))
  })
  expect(heard).not.toHaveBeenCalled()
})

test("the newest selection is the one called; its failure is reported and shown", async () => {
  await signIn()
  const { result, rerender } = renderHook(useScaled, {
    wrapper: app.wrapper,
    initialProps: { factor: 1 },
  })
  await waitFor(() => expect(result.current.data).toBe(1))
  // Another value than before, so that the refetch brings new data to select from.
  serveSession(() => ({ data: { value: 2 } }))
  rerender({ factor: 0 })
  await act(() => result.current.refetch())
  await waitFor(() => expect(result.current.error).toEqual(new Error("No factor")))
  expect(captureException).toHaveBeenCalledWith(new Error("No factor"))
})

test("a paged query renews before each page, too", async () => {
  await signIn(OUTDATED)
  const { result } = renderHook(
    () =>
      useInfiniteAuthenticatedQuery({
        queryKey: ["pages"],
        queryFn: readData,
        initialPageParam: 0,
        getNextPageParam: () => undefined,
      }),
    { wrapper: app.wrapper },
  )
  await waitFor(() => expect(result.current.data?.pages).toHaveLength(1))
  // The renewal comes first, then the page.
  expect(requests.map(isRenewal)).toEqual([true, false])
  expect(getToken(requests[1])).toBe(createToken("T2"))
})

describe("a write", () => {
  test("after a long pause goes out with a renewed token", async () => {
    await signIn(OUTDATED)
    const { result } = renderHook(useSave, { wrapper: app.wrapper })
    await act(() => result.current.mutateAsync(5))
    expect(requests.map(isRenewal)).toEqual([true, false])
    expect(getToken(requests[1])).toBe(createToken("T2"))
    await waitFor(() => expect(result.current.data).toBe(createToken("T2")))
  })

  test("fails with its token check, and is not sent", async () => {
    await signIn(OUTDATED)
    // No network: the renewal fails, and `getValidTokens` doesn't retry it, hence the single
    // request.
    serve(() => undefined)
    const { result } = renderHook(useSave, { wrapper: app.wrapper })
    await act(() => result.current.mutateAsync(5).catch(() => {}))
    await waitFor(() => expect(result.current.isError).toBe(true))
    expect(requests.map(isRenewal)).toEqual([true])
  })

  test("of a signed-out user needs no token", async () => {
    const { result } = renderHook(useSave, { wrapper: app.wrapper })
    await act(() => result.current.mutateAsync(5))
    expect(countRenewals()).toBe(0)
  })
})

test("a renewal is due after three quarters of the lifetime, only in front", async () => {
  jest.useFakeTimers()
  await signIn()
  renderHook(() => useTokens({ enabled: true }), { wrapper: app.wrapper })
  focusManager.setFocused(false)
  // The interval is 3/4 of 600 s. Its tick at 450 s falls into the background and asks nothing;
  // the next, at 900 s, comes in front, before the clock stops at 901 s.
  await act(() => jest.advanceTimersByTimeAsync(451_000))
  expect(countRenewals()).toBe(0)
  focusManager.setFocused(true)
  await act(() => jest.advanceTimersByTimeAsync(450_000))
  expect(countRenewals()).toBe(1)
  jest.useRealTimers()
})
