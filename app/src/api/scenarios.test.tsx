/*
 * Checks that marks known on the phone but lacking on the account are posted, and only once.
 */
import { renderHook, waitFor } from "@testing-library/react-native"

import { AuthCreators } from "@/store/slices/auth"

import { setBaseURL } from "./http/mainClient"
import { usePostMissingScenarios } from "./scenarios"
import { createTestApp, requests, serve } from "./testing/services"

test("a mark that never reached the account is sent once, when its record is here", async () => {
  setBaseURL("http://main.example")
  serve(() => ({ data: {} }))
  const { store, wrapper } = createTestApp()
  store.dispatch(AuthCreators.addScenario("onboarding-v1"))
  store.dispatch(AuthCreators.addScenario("onboarding-v2"))
  const { rerender } = renderHook(
    ({ recorded }: { recorded?: string[] }) => usePostMissingScenarios(recorded),
    { wrapper, initialProps: {} },
  )
  // Until the account's record is here there is nothing to compare with, so nothing may be sent.
  expect(requests).toEqual([])
  rerender({ recorded: ["onboarding-v1"] })
  // A new array runs the effect again, and "onboarding-v2" is still lacking in it; it must not go
  // out twice.
  rerender({ recorded: ["onboarding-v1", "other"] })
  await waitFor(() =>
    expect(requests.map(({ body }) => body)).toEqual([{ scenario: "onboarding-v2" }]),
  )
})
