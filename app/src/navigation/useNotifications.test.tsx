/*
 * Runs the useNotifications hook with a real store and a fresh query client, while the platform,
 * the server and the redirection are mocks. The signed-in user is put into the cache beforehand,
 * with the hashes of the push tokens that the server knows. Faked time then shows when a token is
 * sent, and what waits until the onboarding is over.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query"
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Provider } from "react-redux"

import { httpPost } from "@/api/http/mainClient"
import {
  clearShownNotifications,
  getLaunchNotification,
  getPushToken,
  onPushToken,
  requestPushPermission,
} from "@/platform/notifications/notifications"
import { appStateCreators } from "@/store/slices/appState"
import { store } from "@/store/store"

import { handleNotificationRedirection } from "./notificationRedirection"
import { hashCode, useNotifications } from "./useNotifications"

jest.mock("@/api/account", () => {
  const { useQuery } =
    jest.requireActual<typeof import("@tanstack/react-query")>("@tanstack/react-query")
  const queryFn = () => ({ data: {} })
  // The key must equal KEY below, as the hook reads the user that `start` puts there. Being
  // disabled, the query never fetches and so can't overwrite it.
  const options = { queryKey: ["appUser"], queryFn, enabled: false }
  return {
    ...jest.requireActual("@/api/account"),
    useUserDetail: () => useQuery({ ...options, select: ({ data }) => data }),
  }
})
jest.mock("@/api/http/mainClient", () => ({ httpPost: jest.fn(async () => ({})) }))
jest.mock("@/platform/notifications/notifications", () => ({
  clearShownNotifications: jest.fn(async () => {}),
  createNotificationChannel: jest.fn(async () => {}),
  getLaunchNotification: jest.fn(async () => undefined),
  getPushToken: jest.fn(async () => "abc"),
  onPushToken: jest.fn(() => () => {}),
  requestPushPermission: jest.fn(async () => "granted"),
}))
jest.mock("./push", () => ({ defaultChannelId: "default" }))
jest.mock("./notificationRedirection", () => ({ handleNotificationRedirection: jest.fn() }))

const KEY = ["appUser"]

const start = (pushTokenHashes?: number[]) => {
  // With an infinite gcTime no timer is set to drop the cached user while the tests move time on.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })
  client.setQueryData(KEY, { data: { id: 1, pushTokenHashes } })
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </Provider>
  )
  const hook = renderHook(
    ({ isOnboarded }: { isOnboarded: boolean }) => useNotifications(isOnboarded),
    {
      wrapper,
      initialProps: { isOnboarded: false },
    },
  )
  return { client, ...hook }
}

/**
 * The async variant also lets promises settle between timers, which the hook's chain of awaited
 * calls needs.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const setAppState = (state: "active" | "background") =>
  act(async () => void store.dispatch(appStateCreators.updateAppState(state)))

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

test("the server learns a token that it doesn't know, once", async () => {
  // 97 * 31 * 31 + 98 * 31 + 99 = 96354. For longer texts `| 0` changes nothing only if the hash
  // already is a signed 32-bit integer.
  expect(hashCode("abc")).toBe(96354)
  expect(hashCode("a long text that overflows")).toBe(hashCode("a long text that overflows") | 0)
  const { client } = start([1])
  // The token is sent after a full second, not a millisecond earlier.
  await pass(999)
  expect(httpPost).not.toHaveBeenCalled()
  await pass(1)
  expect(httpPost).toHaveBeenCalledWith({
    url: "/apifo/push_notifications",
    params: { data: expect.objectContaining({ token: "abc", timezone: expect.any(String) }) },
  })
  // The new hash joins the cached user's list, next to the one already there.
  expect(client.getQueryData(KEY)).toMatchObject({ data: { pushTokenHashes: [1, 96354] } })

  await setAppState("background")
  await setAppState("active")
  // Far longer than the one-second wait, so a second post after the return to the front would be
  // counted.
  await pass(5000)
  expect(getPushToken).toHaveBeenCalled()
  expect(httpPost).toHaveBeenCalledTimes(1)
})

test("of two new tokens in a row the second is sent", async () => {
  // 96354 is the hash of "abc", the token that getPushToken gives. As it is known, only the
  // announced tokens can cause a post.
  start([96354])
  // The listener that the hook registered. Calls are cleared before each test, so the first one
  // belongs to this render.
  const announce = jest.mocked(onPushToken).mock.calls[0][0]
  announce("one")
  // "two" comes while "one" is still waiting out its second, and replaces it.
  await pass(500)
  announce("two")
  await pass(2000)
  expect(jest.mocked(httpPost).mock.calls).toEqual([
    [expect.objectContaining({ params: { data: expect.objectContaining({ token: "two" }) } })],
  ])
})

test("the question and the launch wait for the end of the onboarding", async () => {
  const message = { messageId: "1", data: {} }
  jest.mocked(getLaunchNotification).mockResolvedValue(message)
  const { rerender } = start([96354])
  await pass(2000)
  // Shown notifications are cleared even during the onboarding; the question and the launch
  // message are held back.
  expect(clearShownNotifications).toHaveBeenCalledTimes(1)
  expect(requestPushPermission).not.toHaveBeenCalled()
  expect(handleNotificationRedirection).not.toHaveBeenCalled()
  // The same hook goes on with the new value, so the launch message must still be handled this
  // late.
  rerender({ isOnboarded: true })
  await pass(2000)
  expect(requestPushPermission).toHaveBeenCalledTimes(1)
  expect(handleNotificationRedirection).toHaveBeenCalledWith(message, store)
})
