/*
 * Checks the search service from the grammar of its filters to the answers of its routes. One app
 * and one search token serve all tests, which is possible because they only read. Filters are
 * tested directly against a small document, everything else through HTTP and the demo content. The
 * helpers post and search add the token and, for search, insist on success.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { createClient, signIn } from "../testClient.ts"
import { parseFilter } from "./filter.ts"

let app: Awaited<ReturnType<typeof createApp>>
let token: string

before(async () => {
  app = await createApp()
  token = (await (await signIn(app.address, "Emma")).main("GET", "search/token")).data.token
})
after(() => app.close())

/**
 * The default token is read at each call, not when the function is defined, so it is the one that
 * was fetched before the tests.
 */
const post = (path: string, body: unknown, bearer = token) =>
  createClient(app.address).call("POST", `/search${path}`, body, {
    authorization: `Bearer ${bearer}`,
  })
const search = async (index: string, body: object) => {
  const { status, data } = await post(`/indexes/${index}/search`, body)
  // The answer serves as the message, so a failure shows what the service said.
  assert.equal(status, 200, JSON.stringify(data))
  return data
}
const titles = (hits: { title: string }[]) => hits.map(({ title }) => title)

test("filters are read by their grammar", () => {
  // Has a number, a list, a boolean, a nested field and a text with a quote and a backslash, one
  // for each way of comparing. It has no ageLevelIds, which makes NOT IN true for them.
  const document = {
    id: 7,
    name: "l'eau \\ claire",
    categoryIds: [3, 7],
    hidden: false,
    food: { id: 2 },
  }
  // In the row with x, the escaped quotes keep everything up to the last quote in one value. If
  // they ended it, the rest would be read as a second clause on the id.
  for (const [filter, expected] of [
    ["", true],
    ["categoryIds = '3'", true],
    ["categoryIds = 4", false],
    ["categoryIds IN [1,7] AND id IN [7]", true],
    ["categoryIds NOT IN [7,9]", false],
    ["ageLevelIds NOT IN [4,9]", true],
    ["hidden != true  AND categoryIds = '7'", true],
    ["food.id=2", true],
    ["name = 'l\\'eau \\\\ claire'", true],
    ["name = 'x\\' AND id = \\'7'", false],
    ["id IN []", false],
  ] as const)
    assert.equal(parseFilter(filter)(document), expected, filter)
  // The expected word is part of each refusal, so an accidental error of another sort is unlikely
  // to pass.
  for (const filter of [
    "id",
    "id = ",
    "id = 'open",
    "id IN 3",
    "id = 7 OR id = 8",
    "id = 7 id = 8",
    "id IN [1 2]",
  ])
    assert.throws(() => parseFilter(filter), /filter/i, filter)
})

test("a search forgives accents, an unfinished word and a typing error, and marks what it found", async () => {
  const marks = { attributesToHighlight: ["title"], highlightPreTag: "**", highlightPostTag: "**" }
  const french = await search("posts____fr-BE", { q: "fievre", ...marks })
  // The word was typed without its accent, but the marked title keeps it.
  assert.equal(french.hits[0]._formatted.title, "La **fièvre**, pas à pas")
  const unfinished = await search("pregnancy-questions____en", {
    q: "can i eat sus",
    filter: "",
    ...marks,
  })
  // Only the typed part of the unfinished word is marked, not the whole of "sushi".
  assert.equal(unfinished.hits[0]._formatted.title, "**Can** **I** **eat** **sus**hi?")
  // The query lacks an "e" in its first word.
  assert.equal(
    (await search("posts____en", { q: "breastfeding hurts" })).hits[0].title,
    "When breastfeeding hurts",
  )
  assert.equal((await search("foods____en", { q: "zucchini" })).hits[0].name, "Courgette")
  assert.equal(
    (await search("foods____es", { filter: "foodCategory.id=5", limit: 1000 })).hits.length,
    10,
  )
})

test("several indexes answer in their order with the wanted attributes", async () => {
  const attributesToRetrieve = ["entryId", "title", "coverThumbnailUrl"]
  const { data } = await post("/multi-search", {
    queries: [
      { indexUid: "posts____en", filter: "id IN [2,5]", attributesToRetrieve, limit: 20 },
      { indexUid: "guides____en", filter: "id IN [-1]", limit: 3 },
    ],
  })
  assert.deepEqual(
    data.results.map(({ indexUid }: { indexUid: string }) => indexUid),
    ["posts____en", "guides____en"],
  )
  // Both sides are sorted, as only the set of attributes matters and not its order.
  assert.deepEqual(
    Object.keys(data.results[0].hits[0]).sort(),
    [...attributesToRetrieve].sort((a, b) => a.localeCompare(b)),
  )
  // Documents hold paths without an origin, so this shows that the answer adds one.
  assert.match(data.results[0].hits[0].coverThumbnailUrl, /^http/)
  // An index without hits still gets its place among the results.
  assert.equal(data.results[1].hits.length, 0)
})

test("merged results keep their order from page to page, and relevance goes before it", async () => {
  const indexes = ["posts", "guides", "masterclasses", "partner-videos", "programs"]
  // Sends the same query to five indexes and asks for one merged list. What a test passes as query
  // comes last and can add to or replace the common part.
  const merged = async (federation: object, query: object) =>
    (
      await post("/multi-search", {
        federation,
        queries: indexes.map(index => ({
          indexUid: `${index}____en`,
          filter: "excludeFromSelected != true  AND searchParentAgeLevelIds IN [3,4]",
          sort: ["randomOrder:desc"],
          ...query,
        })),
      })
    ).data
  const all = await merged({ limit: 1000 }, {})
  const orders = all.hits.map(({ randomOrder }: { randomOrder: number }) => randomOrder)
  assert.deepEqual(
    orders,
    [...orders].sort((one, other) => other - one),
  )
  // The limit of 1000 is meant to hold everything, so the total must equal the number of hits.
  assert.equal(all.estimatedTotalHits, all.hits.length)
  const second = await merged({ limit: 5, offset: 5 }, {})
  // The second page of five must be exactly the hits 5 to 9 of the whole list.
  assert.deepEqual(second.hits, all.hits.slice(5, 10))
  // The position must point to the query whose index the hit names.
  assert.equal(
    indexes[second.hits[0]._federation.queriesPosition],
    second.hits[0]._federation.indexUid.split("____")[0],
  )

  // The queries still ask for the random order, but with a text the best match has to come first.
  const { hits } = await merged({ limit: 4 }, { q: "newborn sleep" })
  assert.equal(titles(hits)[0], "Understanding newborn sleep")
})

test("a question found by title and by text appears once; weak finds can be left out", async () => {
  const indexUid = "pregnancy-questions____en"
  // Asks the same index twice, by title and by content, and only the finds by content must reach
  // the threshold.
  const ask = async (q: string) =>
    (
      await post("/multi-search", {
        federation: { limit: 3 },
        queries: [
          { indexUid, q, attributesToSearchOn: ["title"] },
          { indexUid, q, attributesToSearchOn: ["content"], rankingScoreThreshold: 0.85 },
        ],
      })
    ).data.hits
  // Comparing the whole list shows that the question isn't repeated.
  assert.deepEqual(titles(await ask("coffee")), ["Can I drink coffee?"])
  // The title lacks the word, so this hit comes from the content.
  assert.ok(titles(await ask("mercury")).includes("Can I eat tuna?"))
  assert.deepEqual(await ask("xylophone"), [])
})

test("searching needs a search token, a known index and a readable filter", async () => {
  const { tokens } = await signIn(app.address, "Emma")
  // The first row sends a valid sign-in token, which is still no search token. The last three send
  // the right token, so their status comes from the index, the filter or the sort rule, which
  // lacks a direction here.
  for (const [status, path, body, bearer] of [
    [401, "/indexes/posts____en/search", {}, tokens.jwt],
    [401, "/multi-search", { queries: [] }, "nonsense"],
    [404, "/indexes/secrets____en/search", {}, token],
    [400, "/indexes/posts____en/search", { filter: "id = 'open" }, token],
    [400, "/indexes/posts____en/search", { sort: ["title"] }, token],
  ] as const)
    assert.equal((await post(path, body, bearer)).status, status, path)
})
