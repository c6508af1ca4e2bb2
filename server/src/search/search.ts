/*
 * Answers searches over the editorial content, for one index, for several side by side, or for
 * several merged into one list. Every request takes the same path: the token is checked, the body
 * parsed, and find then filters and ranks the hits of an index. Only the hits of the wanted page
 * are turned into answers, with their addresses completed for the origin of the request. Indexes
 * are built when first needed and then shared by all requests.
 */
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { type Language, languageOf } from "../content/library.ts"
import { withOrigin } from "../content/present.ts"
import { requestOrigin } from "../content/query.ts"
import { refuse } from "../refusal.ts"
import { isIndex, type SearchDocument, searchDocuments } from "./documents.ts"
import { parseFilter } from "./filter.ts"
import { type Hit, highlight, SearchIndex, wordsOf } from "./searchIndex.ts"

const names = z.array(z.string())
const searchBody = z.object({
  q: z.string().nullish(),
  filter: z.string().nullish(),
  limit: z.number().int().min(0).default(20),
  offset: z.number().int().min(0).default(0),
  sort: names.default([]),
  attributesToRetrieve: names.nullish(),
  attributesToSearchOn: names.nullish(),
  attributesToHighlight: names.default([]),
  highlightPreTag: z.string().default("<em>"),
  highlightPostTag: z.string().default("</em>"),
  rankingScoreThreshold: z.number().min(0).max(1).default(0),
})
const queryBody = searchBody.extend({ indexUid: z.string() })
const multiSearchBody = z.object({
  federation: searchBody.pick({ limit: true, offset: true }).nullish(),
  queries: z.array(queryBody),
})

type Search = z.infer<typeof searchBody>

/**
 * Kept for as long as the process runs, so a built index doesn't take in later changes to the
 * content.
 */
const indexes = new Map<string, SearchIndex>()

/**
 * Opens an index, named by its kind and locale: "posts____fr-CA". It is built at the first search.
 */
const openIndex = (uid: string) => {
  const [name = "", locale] = uid.split("____")
  // Refuses before anything is built or stored, so unknown names can't fill the map.
  if (!isIndex(name)) refuse(404, `There is no index "${uid}".`)
  const language = languageOf(locale)
  // The key has the language and not the locale, so locales that lead to the same language share
  // one index.
  const key = `${name}/${language}`
  const index = indexes.get(key) ?? new SearchIndex(searchDocuments(name, language))
  indexes.set(key, index)
  return index
}

/** What an index holds on a text in one language, the best first. */
export const findContent = (index: string, language: Language, text: string) =>
  openIndex(`${index}____${language}`)
    .search(text)
    .sort((one, other) => other.relevance - one.relevance || other.score - one.score)

/**
 * "randomOrder:desc" becomes the field randomOrder with direction -1. A rule without a direction,
 * such as "title", is refused.
 */
const readSort = (rules: string[]) =>
  rules.map(rule => {
    const [, field = "", order] =
      rule.match(/^(\w+):(asc|desc)$/) ?? refuse(400, `"${rule}" is no way to sort.`)
    return { field, direction: order === "asc" ? 1 : -1 }
  })

/** Sorts by relevance, then in the requested order, which is the only one when there is no text. */
const ranking = (sort: string[]) => {
  const rules = readSort(sort)
  return (one: Hit, other: Hit) => {
    // The requested order decides only between hits of exactly equal relevance.
    if (one.relevance !== other.relevance) return other.relevance - one.relevance
    for (const { field, direction } of rules) {
      // Compares as numbers and counts a missing field as 0. For 30 and 50 in descending order,
      // -20 times -1 gives 20, so the hit with 50 goes first.
      const order = Number(one.document[field] ?? 0) - Number(other.document[field] ?? 0)
      if (order !== 0) return order * direction
    }
    return other.score - one.score
  }
}

const find = (uid: string, search: Search) => {
  // Parsed before the index is opened, so an unreadable filter is refused without building one.
  const matches = parseFilter(search.filter ?? "")
  return openIndex(uid)
    .search(search.q ?? "", search.attributesToSearchOn ?? undefined)
    .filter(hit => hit.relevance >= search.rankingScoreThreshold && matches(hit.document))
    .sort(ranking(search.sort))
}

/**
 * Builds new values and leaves the document as it is, because the index keeps it for later
 * requests, which may come through another origin.
 */
const absolute = (value: unknown, origin: string): unknown => {
  if (typeof value === "string") return withOrigin(value, origin)
  if (Array.isArray(value)) return value.map(part => absolute(part, origin))
  if (typeof value !== "object" || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [name, absolute(part, origin)]),
  )
}

const present = (hit: Hit, search: Search, origin: string) => {
  const wanted = search.attributesToRetrieve
  const answer: Record<string, unknown> = {}
  // Without a list of wanted attributes, or with "*" in it, the whole document is answered.
  for (const [name, value] of Object.entries<SearchDocument[string]>(hit.document))
    if (!wanted || wanted.includes("*") || wanted.includes(name))
      answer[name] = absolute(value, origin)
  if (search.attributesToHighlight.length === 0) return answer

  // Starts as a copy of the answer, in which the highlighted texts are then replaced. These come
  // from the document, so an attribute can be highlighted here without being among the retrieved
  // ones. Values that aren't texts stay unmarked.
  const formatted = { ...answer }
  const tags: [string, string] = [search.highlightPreTag, search.highlightPostTag]
  for (const name of search.attributesToHighlight) {
    const text = hit.document[name]
    if (typeof text === "string")
      formatted[name] = highlight(text, wordsOf(search.q ?? ""), hit.matches, tags)
  }
  return { ...answer, _formatted: formatted }
}

const searchOne = (uid: string, search: Search, origin: string) => {
  // All hits are found before the page is cut, so the total doesn't depend on the page. With 41
  // hits, offset 40 and limit 20, one hit is answered and the total is still 41.
  const hits = find(uid, search)
  return {
    hits: hits
      .slice(search.offset, search.offset + search.limit)
      .map(hit => present(hit, search, origin)),
    query: search.q ?? "",
    limit: search.limit,
    offset: search.offset,
    estimatedTotalHits: hits.length,
  }
}

/** Merges the hits of all queries into one list, without duplicates. */
const searchTogether = (
  queries: z.infer<typeof queryBody>[],
  { limit, offset }: { limit: number; offset: number },
  origin: string,
) => {
  const found = new Map<string, { hit: Hit; query: (typeof queries)[number]; position: number }>()
  queries.forEach((query, position) => {
    for (const hit of find(query.indexUid, query)) {
      // The id alone wouldn't do, as entries of different indexes may share one.
      const key = `${query.indexUid}/${hit.document.id}`
      const former = found.get(key)
      // Keeps the more relevant of two finds, and the earlier query's on a tie. The query is
      // stored along with the hit, because its attributes and tags decide how the hit is
      // presented.
      if (!former || former.hit.relevance < hit.relevance) found.set(key, { hit, query, position })
    }
  })
  // A merged list can have only one order, and the first query gives it. The limit and offset of
  // the single queries aren't used here; those of the federation cut the page.
  const order = ranking(queries[0]?.sort ?? [])
  const ranked = [...found.values()].sort((one, other) => order(one.hit, other.hit))
  return {
    hits: ranked.slice(offset, offset + limit).map(({ hit, query, position }) => ({
      ...present(hit, query, origin),
      _federation: { indexUid: query.indexUid, queriesPosition: position },
    })),
    limit,
    offset,
    estimatedTotalHits: ranked.length,
  }
}

/** The search service over the editorial content. */
export const registerSearch: Routes = (app, { sessions }) => {
  const requireToken = async (request: FastifyRequest) => {
    const token = request.headers.authorization?.match(/^Bearer (.+)$/i)?.[1]
    sessions.verify("search", token ?? refuse(401, "Searching needs a search token."))
  }

  app.post<{ Params: { uid: string } }>("/indexes/:uid/search", async request => {
    // Comes before the body is parsed, so a request without a token gets 401 whatever it contains.
    await requireToken(request)
    return searchOne(request.params.uid, searchBody.parse(request.body), requestOrigin(request))
  })

  app.post("/multi-search", async request => {
    await requireToken(request)
    const { federation, queries } = multiSearchBody.parse(request.body)
    const origin = requestOrigin(request)
    // An empty federation object is enough to merge, with limit 20 and offset 0 by default.
    // Without one, each query gets its own result, in the order of the queries.
    if (federation) return searchTogether(queries, federation, origin)
    return {
      results: queries.map(query => ({
        indexUid: query.indexUid,
        ...searchOne(query.indexUid, query, origin),
      })),
    }
  })
}
