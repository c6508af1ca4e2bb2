/*
 * Follows the tastings list of one child through a failed and a repeated page, down to its oldest
 * record.
 */
import { act, configure, renderHook, waitFor } from "@testing-library/react-native"

import { addDays } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { setBaseURL } from "./http/mainClient"
import { setBearers } from "./session/bearers"
import { TOKENS_QUERY_KEYS } from "./session/tokens"
import { useFoodDiversificationList } from "./tastings"
import { createTestApp, serve } from "./testing/services"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("./testing/storage"))

configure({ asyncUtilTimeout: 10_000 })

const dayAgo = (days: number) => addDays(getDayText(), -days)
const tasting = (id: number, ago: number) => ({ id, foodId: id, childId: 5, date: dayAgo(ago) })

test("tastings count as read once those of the first years are there, too", async () => {
  const app = createTestApp()
  // Without a `jwtExp` these tokens count as valid, so no renewal takes one of the prepared
  // answers.
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  setBaseURL("https://main.example")
  setBearers("T1")
  // A page spans 1095 days and the child is 1800 days old, so the records 1500 and 1600 days back
  // lie beyond the first window.
  const [recent, old, oldest] = [tasting(3, 1), tasting(2, 1500), tasting(1, 1600)]
  // A window's answer brings the next older record along.
  const answers = [{ data: [recent, old] }, { status: 404 }, { data: [old, oldest] }]
  serve(() => answers.shift() ?? { data: [] })

  const child = { id: 5, birthDay: dayAgo(1800) } as Kid
  const { result } = renderHook(() => useFoodDiversificationList(child), { wrapper: app.wrapper })
  await waitFor(() => expect(result.current.isLoadingError).toBe(true))
  // A failed page ends the loading state, although older records remain.
  expect(result.current.isLoading).toBe(false)

  // With a page outstanding this fetches that page, not the whole list. `old` arrives a second
  // time but is listed once.
  act(() => result.current.refetch())
  await waitFor(() => expect(result.current.data.map(({ id }) => id)).toEqual([3, 2, 1]))
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current.isLoadingError).toBe(false)
  app.client.clear()
})
