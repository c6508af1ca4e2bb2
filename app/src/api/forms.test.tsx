/*
 * Checks how questionnaires are loaded, parsed and answered, with a stubbed server and a signed-in
 * test app. `read` renders the details hook and returns its settled state, and the last test looks
 * straight into the query cache.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { DISCUSSION_KEYS } from "./discussions"
import { useAnswerForm, useFormDetails } from "./forms"
import { setBaseURL } from "./http/mainClient"
import { TOKENS_QUERY_KEYS } from "./session/tokens"
import { createTestApp, requests, serve } from "./testing/services"

let app: ReturnType<typeof createTestApp>

beforeEach(() => {
  setBaseURL("http://main.example")
  app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
})

const read = async (slug: string) => {
  const { result } = renderHook(() => useFormDetails(slug), { wrapper: app.wrapper })
  // Ends on success and on failure alike, so callers can also check for errors.
  await waitFor(() => expect(result.current.isPending).toBe(false))
  return result.current
}

test("options are read from their text, or the form as a whole isn't", async () => {
  serve(() => ({ data: { questions: [{ options: '[{"key":"a"}]' }, { options: "null" }] } }))
  const { data } = await read("sleep")
  expect(data?.questions.map(({ options }) => options)).toEqual([[{ key: "a" }], null])
  expect(requests[0].url).toBe("http://main.example/apifo/forms/sleep")

  // A question without options makes `JSON.parse` throw on undefined, which fails the whole query.
  serve(() => ({ data: { questions: [{}] } }))
  expect(await read("broken")).toMatchObject({ isLoadingError: true, data: undefined })
})

test("a crafted name leads to no other address", async () => {
  serve(() => ({ data: { questions: [] } }))
  // Both names are refused before anything is sent, which is why `requests` holds just the third
  // address below, with its slash and question mark escaped.
  for (const slug of ["..", ""]) expect((await read(slug)).isLoadingError).toBe(true)
  await read("../patients?x=1")
  expect(requests.map(({ url }) => url)).toEqual([
    "http://main.example/apifo/forms/..%2Fpatients%3Fx%3D1",
  ])
})

test("a chat shows its questionnaire as answered at once", async () => {
  serve(() => ({ data: { id: 5 } }))
  const key = DISCUSSION_KEYS.getMessages(3)
  const pages = { pages: [{ data: [{ id: "8" }, { id: "9" }] }], pageParams: [0] }
  app.client.setQueryData(key, pages)
  const { result } = renderHook(() => useAnswerForm("sleep", 3), { wrapper: app.wrapper })
  await act(async () => {
    await result.current.mutateAsync({ answers: [], userData: {}, discussionEventId: 9 })
    // Lets work that was queued with a timer run inside `act`.
    await new Promise(resolve => setTimeout(resolve))
  })
  const [untouched, answered] = app.client.getQueryData<typeof pages>(key)!.pages[0].data
  expect([untouched, answered]).toEqual([
    { id: "8" },
    { id: "9", formAnswers: expect.objectContaining({ id: 5, locked: true }) },
  ])
  // The pages that were put in the cache must not be changed in place; the answered message is a
  // new object.
  expect(pages.pages[0].data[1]).toEqual({ id: "9" })
})
