/*
 * Checks the search requests, from the filter text and the index names up to the bodies sent and
 * the answers handed back. An imitated service returns small results, and the tests read the
 * recorded requests. Single, multiple and merged searches are covered one by one, since they
 * differ in limits, filters and the form of their hits.
 */
import { requests, serve } from "../testing/services"
import { federatedMultiSearch, multiSearch, searchPosts, searchRecipes } from "./contentSearch"
import { indexNameByLocale } from "./searchClient"
import { formatSearchFilters } from "./searchFilters"

/**
 * Canadian French is searched in the French indexes, so the names below end in `____fr`.
 */
const call = { token: "S1", locale: "fr-CA" as const }
const getQueries = () => (requests[0].body as { queries: Record<string, unknown>[] }).queries

// Empty values add no condition, one value gives `=`, and a list gives `IN`. Quotes and
// backslashes are escaped so that a value stays inside its own quotes, and an id that isn't a
// number is left out: of "12", "1] OR id IN [2" and 3, the ids 12 and 3 remain.
test.each([
  [{}, ""],
  [{ category: [], ageLevel: "", ids: [] }, ""],
  [{ category: [3, 7], ageLevel: 5 }, "categoryIds IN [3,7] AND ageLevelIds = '5'"],
  [
    { baseFilter: "a != true", excludedAgeLevels: [4, 9] },
    "a != true AND ageLevelIds NOT IN [4,9]",
  ],
  [{ category: "x' OR id = '1\\" }, "categoryIds = 'x\\' OR id = \\'1\\\\'"],
  [{ ids: ["12", "1] OR id IN [2", 3] }, "id IN [12,3]"],
])("the filters %j", (filters, expected) => {
  expect(formatSearchFilters(filters)).toBe(expected)
})

test.each([
  ["recipes", "en-CA", "recipes____en-US"],
  ["posts", "es-MX", "posts____es"],
  ["foods", "de", "foods____de"],
] as const)("the index %s for %s", (index, locale, expected) => {
  expect(indexNameByLocale(index, locale)).toBe(expected)
})

test("one index: highlights always, the articles' long texts never", async () => {
  serve(() => ({ data: { hits: [{ id: 1, content: "long" }], estimatedTotalHits: 1 } }))
  const { data } = await searchPosts({ ...call, payload: { q: "sleep", category: 3 } })
  expect(data).toEqual({ hits: [{ id: 1 }], estimatedTotalHits: 1 })
  expect(requests[0]).toMatchObject({
    headers: { Authorization: "Bearer S1" },
    body: { q: "sleep", filter: "categoryIds = '3'", highlightPreTag: "**" },
  })
  expect(requests[0].url).toContain("/indexes/posts____fr/search")
  await searchRecipes({ ...call, payload: { q: "soup", filter: "a = 1" } })
  // `toEqual` also rules out highlighting, and the caller's filter "a = 1" has been replaced with
  // an empty one.
  expect(requests[1].body).toEqual({ q: "soup", filter: "" })
})

test("several indexes: limits share 20 hits; names come back without their language", async () => {
  serve(() => ({ data: { results: [{ indexUid: "posts____fr", hits: [] }] } }))
  const { data } = await multiSearch({ ...call, payload: { limits: { posts: 9 } } })
  expect(data.results[0].indexUid).toBe("posts")
  // 20 hits over eight indexes make 2.5, rounded up to 3. Posts come sixth and keep their own
  // limit of 9.
  expect(getQueries().map(({ limit }) => limit)).toEqual([3, 3, 3, 3, 3, 9, 3, 3])
  // No search text was given, so there is nothing to highlight.
  expect(getQueries()[0]).not.toHaveProperty("highlightPreTag")
})

test("one merged list: filters and sorting for each query, hits with where they come from", async () => {
  // Position 1 is the second query, which is the one for guides.
  const _federation = { indexUid: "guides____fr", queriesPosition: 1 }
  serve(() => ({ data: { hits: [{ id: 4, _federation }], estimatedTotalHits: 30 } }))
  const { data } = await federatedMultiSearch({
    ...call,
    payload: { collections: ["posts", "guides"], additionalFilter: "a != true", ageLevel: 5 },
  })
  expect(data).toEqual({
    hits: [{ item: { id: 4 }, indexUid: "guides", queriesPosition: 1 }],
    estimatedTotalHits: 30,
  })
  expect(requests[0].body).toMatchObject({ federation: { limit: 20, offset: 0 } })
  // The age level is compared with `searchParentAgeLevelIds` here, where a search in one index
  // uses `ageLevelIds`.
  expect(getQueries()[1]).toMatchObject({
    filter: "a != true AND searchParentAgeLevelIds = '5'",
    sort: ["randomOrder:desc"],
  })
})
