/*
 * Runs the reading and the recording of tracked weeks side by side in one rendered hook, against
 * served answers. The list is loaded first, then a week is added, and the map must grow through
 * the shared query cache alone.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { userCreators } from "@/store/slices/user"

import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, requests, serve } from "../testing/services"
import { contentService } from "./contentClients"
import {
  useAddPregnancyWeekContentTrackers,
  useGetPregnancyWeekContentTrackers,
} from "./pregnancyWeeks"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

test("a week counts as read as soon as that is recorded", async () => {
  contentService.setURL("https://content.example")
  const app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  app.store.dispatch(userCreators.userSuccess({ id: 7 }))
  // The relation comes as a bare id, as a populated record, or not at all; the last gives no
  // entry, so three documents yield two weeks.
  const docs = [{ pregnancyWeekContent: 20 }, { pregnancyWeekContent: { id: 21 } }, {}]
  serve(({ method }) => ({ data: method === "GET" ? { docs } : {} }))
  const { result } = renderHook(
    () => ({
      read: useGetPregnancyWeekContentTrackers(),
      add: useAddPregnancyWeekContentTrackers(),
    }),
    app,
  )
  await waitFor(() => expect(result.current.read.data).toEqual({ 20: true, 21: true }))

  await act(() => result.current.add.mutateAsync({ pregnancyWeekContent: 22 }))
  await waitFor(() => expect(result.current.read.data).toEqual({ 20: true, 21: true, 22: true }))
  // A single GET shows that week 22 came from the cache write, not from a second reading.
  expect(requests.map(({ method }) => method)).toEqual(["GET", "POST"])
  expect(requests[1].body).toEqual({ appUserId: 7, pregnancyWeekContentId: 22 })
  app.client.clear()
})
