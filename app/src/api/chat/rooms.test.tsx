/*
 * Runs useRoomEvents inside SocketProvider against a served HTTP answer and a fake live
 * connection, to check how pages and live events merge. HTTP answers are held back until the test
 * releases them, so events can arrive while a reading is under way. The mocked openLiveConnection
 * records its options, and the test calls their onChange to hand over the connection. The steps
 * share one room and one query cache, so their order matters.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"

import { type LiveConnection, openLiveConnection } from "@/platform/device/liveConnection"
import { APP_STATE, appStateCreators } from "@/store/slices/appState"

import { setBaseURL } from "../http/mainClient"
import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, createToken, requests, serve } from "../testing/services"
import { useRoomEvents } from "./rooms"
import { SocketProvider } from "./socket"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))
// useIsReachable starts as false, so without this immediate true the provider would have no
// authorization and open nothing.
jest.mock("@/platform/device/reachability", () => ({
  onReachabilityChange: (tell: (isReachable: boolean) => void) => {
    tell(true)
    return () => {}
  },
}))
jest.mock("@/platform/device/liveConnection", () => ({ openLiveConnection: jest.fn() }))

const ROOM = 5
const open = jest.mocked(openLiveConnection)
const close = jest.fn()

/** A connection whose events the test sends. */
const createConnection = () => {
  const handlers = new Map<string, (payload: unknown) => void>()
  const connection = {
    // One handler is kept per name; a second listener to the same event would replace the first.
    on: (name: string, handler: (payload: unknown) => void) => void handlers.set(name, handler),
    off: (name: string) => void handlers.delete(name),
    emit: jest.fn(),
  } as LiveConnection
  const send = (name: string, id: number | string, discussionId = ROOM) =>
    act(() =>
      handlers.get(name)?.({
        discussionId,
        event: { id, type: "text", content: name, createdAt: `2030-01-01T10:00:0${id}Z` },
      }),
    )
  return { connection, send }
}

test("a room hears its events live, and a reading that began before them undoes none", async () => {
  setBaseURL("http://main.example")
  open.mockReturnValue(close)
  let answers: (() => void)[] = []
  const stored = { id: "1", type: "text", content: "stored", createdAt: "2030-01-01T10:00:01Z" }
  serve(async () => {
    await new Promise<void>(resolve => answers.push(resolve))
    // Only "1" gets through readPage: isEvent drops the null and the entry whose date can't be
    // parsed.
    return { data: [stored, null, { id: "0", type: "text", createdAt: "never" }] }
  })
  // Releases the requests held so far. The list is emptied afterwards, so the next call waits for
  // a new request instead of passing on old ones.
  const answer = async () => {
    await waitFor(() => expect(answers.length).toBeGreaterThan(0))
    await act(async () => {
      for (const resolve of answers) resolve()
      answers = []
    })
  }

  const { store, client, wrapper: Wrapper } = createTestApp()
  const tokens = { jwt: createToken("first"), refreshToken: "r", jwtExpiresIn: 3600 }
  client.setQueryData(TOKENS_QUERY_KEYS, { data: tokens })
  const { result, unmount } = renderHook(() => useRoomEvents(ROOM), {
    wrapper: ({ children }: PropsWithChildren) => (
      <Wrapper>
        <SocketProvider>{children}</SocketProvider>
      </Wrapper>
    ),
  })
  const showsIds = (ids: string[]) =>
    waitFor(() => expect(result.current.rawMessages.map(({ id }) => id)).toEqual(ids))
  await answer()
  await showsIds(["1"])
  expect(open.mock.lastCall?.[0].authorization).toBe(`jwt ${tokens.jwt}`)

  // What came before the connection is read once more.
  const { connection, send } = createConnection()
  // Counted before onChange, as requests already holds those of the first reading.
  const count = requests.length
  act(() => open.mock.lastCall?.[0].onChange(connection))
  await waitFor(() => expect(requests).toHaveLength(count + 1))
  send("NEW_MOBILE_DISCUSSION_EVENT", 2)
  // Meant for room 6, so hear ignores it and "3" doesn't show up.
  send("NEW_MOBILE_DISCUSSION_EVENT", 3, ROOM + 1)
  await showsIds(["2", "1"])
  // This answer still holds only "1"; event 2, heard while it was awaited, has to survive it.
  await answer()
  await waitFor(() => expect(result.current.isFetching).toBe(false))
  await showsIds(["2", "1"])
  send("UPDATE_MOBILE_DISCUSSION_EVENT", 2)
  await waitFor(() =>
    expect(result.current.rawMessages[0]?.content).toBe("UPDATE_MOBILE_DISCUSSION_EVENT"),
  )

  // In the background there is no connection; in front there is a new one.
  act(() => void store.dispatch(appStateCreators.updateAppState(APP_STATE.BACKGROUND)))
  // Leaving ACTIVE clears the authorization, and the cleanup of the provider's effect closes the
  // connection.
  expect(close).toHaveBeenCalledTimes(1)
  act(() => void store.dispatch(appStateCreators.updateAppState(APP_STATE.ACTIVE)))
  expect(open).toHaveBeenCalledTimes(2)
  unmount()
  expect(close).toHaveBeenCalledTimes(2)
})
