/*
 * Checks which requests the detail hooks send for ids and slugs that come from links, and what a
 * folder's steps keep. The hooks run inside a test app whose requests are recorded and answered by
 * a served function. Each test starts with a base address and a token in the query cache, and the
 * cache is cleared afterwards. The last test calls its formatter directly.
 */
import { renderHook, waitFor } from "@testing-library/react-native"

import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, requests, serve } from "../testing/services"
import { contentService } from "./contentClients"
import {
  formatProgramPayloadToProgramDetail,
  useArticleDetailQuery,
  useProgramDetailQuery,
} from "./contentDetails"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

let app: ReturnType<typeof createTestApp>

beforeEach(() => {
  contentService.setURL("https://content.example")
  app = createTestApp()
  // The readers throw before sending anything when there is no token, so the tests need one to see
  // a request.
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
})
afterEach(() => app.client.clear())

test.each([
  ["12", "/program/12"],
  ["12/../../favorites?x=", "/program/12"],
  ["../post", undefined],
  ["", undefined],
  [undefined, undefined],
])("a folder's id %p from a link asks for %p", async (id, path) => {
  serve(() => ({ data: { id: 12, title: "Folder" } }))
  const { result } = renderHook(() => useProgramDetailQuery(id), app)
  await waitFor(() => expect(result.current.isFetching).toBe(false))
  // Only leading digits survive, so the second id asks for plain 12. "../post" has none and fails
  // before a request, while an empty or missing id leaves the query off.
  expect(requests.map(({ url }) => new URL(url).pathname.replace("/content", ""))).toEqual(
    path ? [path] : [],
  )
  expect(result.current.isSuccess).toBe(!!path)
})

test("a slug travels only as the value of its filter", async () => {
  serve(() => ({ data: { docs: [] } }))
  const slug = "a&limit=100/../x"
  const { result } = renderHook(() => useArticleDetailQuery(slug), app)
  // The empty list makes the reader throw its 404, but the request was already recorded.
  await waitFor(() => expect(result.current.isError).toBe(true))
  const { searchParams, pathname } = new URL(requests[0].url)
  expect(pathname).toMatch(/\/post$/)
  // The "&limit=100" inside the slug stays part of the filter's value, and the real limit is still
  // 1.
  expect([searchParams.get("where[slug][equals]"), searchParams.get("limit")]).toEqual([slug, "1"])
})

test("a folder's steps hold what can be read in them", () => {
  const value = { id: 1, title: "Text", slug: "text" }
  const { program_steps } = formatProgramPayloadToProgramDetail({
    id: 1,
    title: "Folder",
    program_steps: [
      3,
      {
        id: 2,
        content: [
          { relationTo: "post", value },
          { relationTo: "program", value },
          { relationTo: "guide", value: 4 },
          { relationTo: "guide", value },
        ],
      },
    ],
  })
  // Step 3 is a bare id, so one step remains. In it the program isn't a readable kind and guide 4
  // was never resolved.
  expect(program_steps.map(({ content }) => content.map(({ relationTo }) => relationTo))).toEqual([
    ["post", "guide"],
  ])
})
