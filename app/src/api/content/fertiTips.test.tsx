/*
 * Follows one user through trying to conceive, being pregnant, having just been pregnant and
 * trying again, and checks when the fertility tip is shown. The server is simulated by url and the
 * user's state is changed through the store, so the hook runs with its real queries.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { CyclePreferencesPurpose } from "@/domain/cycle"
import { getDayText } from "@/domain/dates"
import { userCreators } from "@/store/slices/user"

import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, serve } from "../testing/services"
import { contentService } from "./contentClients"
import { useGetCustomFertiTip } from "./fertiTips"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

/**
 * A negative count gives a day ahead: daysAgo(-250) is an expected end 250 days from now.
 */
const daysAgo = (count: number) => getDayText(new Date(Date.now() - count * 86_400_000))

test("who is pregnant, or has just been, isn't told how to conceive", async () => {
  contentService.setURL("https://content.example")
  const app = createTestApp()
  // Puts a session into the cache, for the queries that need a signed-in user.
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  const cycle = { id: 1, startDate: daysAgo(30), durationInDay: 28, menstruationDurationInDay: 5 }
  serve(({ url }) => {
    if (url.includes("cycle-preferences"))
      return { data: { purpose: CyclePreferencesPurpose.CONCEPTION, cycleNumber: 1 } }
    return {
      data: url.includes("ferti-tip") ? { docs: [{ id: 3, title: "When to test" }] } : [cycle],
    }
  })
  const set = (changes: object) =>
    act(() => void app.store.dispatch(userCreators.userSuccess({ id: 7, ...changes })))

  await set({})
  const { result } = renderHook(() => useGetCustomFertiTip(), app)
  await waitFor(() => expect(result.current.data?.title).toBe("When to test"))
  const pregnancy = { id: 5, active: true, expectedEnd: daysAgo(-250) }
  await set({ pregnancy })
  // The tip is still cached at this point. It vanishes because without a place the hook uses
  // another key, under which nothing was read.
  expect(result.current.data).toBeUndefined()
  // The pregnancy ended today, while the last cycle entered began 30 days ago. No period has been
  // entered since, so there is still no tip.
  await set({ pregnancy: {}, pregnancies: [{ ...pregnancy, active: false, endDate: daysAgo(0) }] })
  expect(result.current.data).toBeUndefined()
  await set({ pregnancy: {}, pregnancies: [] })
  // Needs no waiting: the place is the same as at the start, and its tip comes from the cache.
  expect(result.current.data?.title).toBe("When to test")
  app.client.clear()
})
