/*
 * Follows a search token through its life on a fake clock: not asked for, fetched, renewed,
 * expired during an outage and fetched again. Each answer is named after the number of requests so
 * far, which tells a renewed token from the first one.
 */
import { act, renderHook } from "@testing-library/react-native"

import { setBaseURL } from "../http/mainClient"
import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, requests, serve } from "../testing/services"
import { useGetSearchToken } from "./searchClient"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

const MINUTE = 60_000

test("a search token is given out while it is valid and fetched again in time", async () => {
  jest.useFakeTimers()
  setBaseURL("https://main.example")
  const app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  let isDown = false
  serve(() =>
    isDown ? undefined : { data: { token: `S${requests.length}`, duration: 10 * MINUTE } },
  )
  const { result, rerender } = renderHook(
    ({ hasSearch }: { hasSearch: boolean }) => useGetSearchToken(hasSearch),
    {
      wrapper: app.wrapper,
      initialProps: { hasSearch: false },
    },
  )
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))

  await pass(1000)
  expect(result.current).toBeUndefined()
  rerender({ hasSearch: true })
  await pass(1000)
  expect(result.current).toBe("S1")
  // Three quarters of the 10 minutes are 7.5 minutes, the moment of the renewal.
  await pass(7.5 * MINUTE)
  expect(result.current).toBe("S2")

  isDown = true
  // The token is given up 10 seconds early, after 9 min 50 s; 9.9 minutes are 9 min 54 s, just
  // past that. Validity is worked out while rendering, hence the rerender.
  await pass(9.9 * MINUTE)
  rerender({ hasSearch: true })
  expect(result.current).toBeUndefined()
  isDown = false
  await pass(10 * MINUTE)
  expect(result.current).toMatch(/^S\d/)
  app.client.clear()
  jest.useRealTimers()
})
