/*
 * Checks that profile answers survive failed requests and are sent again later, by following the
 * store and the request bodies through a switch from status 500 to 200.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { setBaseURL } from "./http/mainClient"
import { useSendProfileAnswers, useSendUnsentAnswers } from "./profileAnswers"
import { createTestApp, requests, serve } from "./testing/services"

test("what couldn't be told goes with the next answers, or once the account is read again", async () => {
  setBaseURL("http://main.example")
  let status = 500
  serve(() => ({ status, data: {} }))
  const { store, wrapper } = createTestApp()
  const { result } = renderHook(useSendProfileAnswers, { wrapper, initialProps: {} })
  const tell = (answers: Record<string, string>) =>
    act(() => result.current.send(answers).catch(() => {}))
  // Both sends fail, so the second one carries the first answer along with its own.
  await tell({ sex: "feminine" })
  await tell({ source: "TV" })
  expect(store.getState().user.unsentProfile).toEqual({ sex: "feminine", source: "TV" })

  status = 200
  const { rerender } = renderHook(
    ({ account }: { account?: object }) => useSendUnsentAnswers(account),
    { wrapper, initialProps: {} },
  )
  // Still the two failed requests: as long as no account is there, nothing is sent again.
  expect(requests).toHaveLength(2)
  rerender({ account: {} })
  await waitFor(() => expect(store.getState().user.unsentProfile).toBeUndefined())
  expect(requests.map(({ body }) => body)).toEqual([
    { sex: "feminine" },
    { sex: "feminine", source: "TV" },
    { sex: "feminine", source: "TV" },
  ])
})
