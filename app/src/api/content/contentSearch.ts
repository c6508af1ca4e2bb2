/*
 * Sends searches to the content indexes, in three ways: one index, several indexes with a list of
 * hits for each, and several indexes with one merged list. Each way turns the locale into index
 * names and the category and age level into a filter text, then posts the request through
 * `SearchClient`. The searches over several indexes build their queries with the same helper and
 * remove the language from the index names in the answer, so callers see the names they asked
 * with. Apart from constants, no state is kept between calls.
 */
import { ExploreIndex, ToolsIndex } from "@/domain/contentKinds"
import type { UserLocale } from "@/domain/locale"

import { getIndexName, indexNameByLocale, SearchClient, type SearchIndex } from "./searchClient"
import { formatSearchFilters, type SearchFilters } from "./searchFilters"

interface SearchCall<Payload> {
  token: string
  payload: Payload
  signal?: AbortSignal
  locale: UserLocale
}

/** A found document; `_formatted` marks the matches in its texts with "**". */
export type SearchHit<Document = Record<string, unknown>> = Document & {
  _formatted?: Partial<Document>
}

interface SearchResult<Document> {
  hits: SearchHit<Document>[]
  estimatedTotalHits: number
  limit: number
  offset?: number
}

/**
 * Just the title is marked. Opening and closing marks are the same, so "sleep" comes back as
 * "**sleep**".
 */
const HIGHLIGHTING = {
  attributesToHighlight: ["title"],
  highlightPreTag: "**",
  highlightPostTag: "**",
}

/**
 * Searches over several indexes compare age levels with another attribute than searches in one
 * index, which pass no keys and get the default `ageLevelIds`.
 */
const MULTI_FILTER_KEYS = {
  category: "categoryIds",
  ageLevel: "searchParentAgeLevelIds",
  excludedAgeLevels: "searchParentAgeLevelIds",
}

/**
 * Serves twice: as the length of a merged list, and as the total that separate lists divide among
 * themselves.
 */
const DEFAULT_LIMIT = 20

/**
 * What each index returns unless the caller names its own attributes. A field that a result needs
 * must be listed here, or it won't arrive with the hit.
 */
export const defaultAttributesToRetrieve: Partial<Record<SearchIndex, string[]>> = {
  "daily-tips": ["entryId", "title", "access", "readingTime", "dailyTipTypeLabel"],
  "ferti-tips": ["entryId", "title", "thumbnail", "readingTime", "authorNames", "authorImages"],
  guides: [
    "entryId",
    "title",
    "access",
    "cover",
    "readingTime",
    "slug",
    "theme",
    "authorNames",
    "authorImages",
  ],
  masterclasses: ["entryId", "title", "expertImageThumbnailUrl", "masterclass_expert", "totalTime"],
  "partner-videos": ["entryId", "title", "totalTime", "cover", "url", "author", "label"],
  posts: [
    "entryId",
    "title",
    "access",
    "coverThumbnailUrl",
    "readingTime",
    "slug",
    "authorNames",
    "authorImages",
    "categoryIds",
  ],
  programs: ["entryId", "title", "cover"],
  "weekly-tips": [
    "entryId",
    "title",
    "access",
    "readingTime",
    "weeklyTipIllustrationThumbnailUrl",
    "type",
  ],
}

/**
 * The language is part of the index name, not of the body: posts for "fr-CA" are searched at
 * `/indexes/posts____fr/search`. The searches in a single index all go through here.
 */
const searchIndex = <Document>(
  index: SearchIndex,
  { token, signal, locale }: Omit<SearchCall<unknown>, "payload">,
  data: object,
) =>
  SearchClient<SearchResult<Document>>(token, {
    url: `/indexes/${indexNameByLocale(index, locale)}/search`,
    method: "POST",
    data,
    signal,
  })

interface ContentPayload extends Pick<SearchFilters, "category" | "ageLevel"> {
  q?: string
  limit?: number
}

/**
 * Takes the index first and returns the search, so that `Document` can still be chosen at each
 * call.
 */
const createContentSearch =
  (index: ExploreIndex) =>
  <Document = Record<string, unknown>>({ payload, ...call }: SearchCall<ContentPayload>) => {
    // Picks the fields by name, so anything else in the payload stays out of the request.
    const { q, category, ageLevel, limit } = payload
    const filter = formatSearchFilters({ category, ageLevel })
    return searchIndex<Document>(index, call, { q, filter, limit, ...HIGHLIGHTING })
  }

const searchPostsWhole = createContentSearch(ExploreIndex.Posts)

/** Searches the articles. Their long texts are left out. */
export const searchPosts = async <Document = Record<string, unknown>>(
  call: SearchCall<ContentPayload>,
) => {
  // Adds `content` to the type so that it can be taken out of the hits below; the caller's
  // `Document` needn't declare it.
  const answer = await searchPostsWhole<Document & { content?: unknown }>(call)
  // The texts are removed from the answer, not from the request, so they are still transferred.
  const hits = answer.data.hits.map(({ content: _, ...hit }) => hit)
  return { ...answer, data: { ...answer.data, hits } }
}

export const searchGuides = createContentSearch(ExploreIndex.Guides)
export const searchMasterclasses = createContentSearch(ExploreIndex.Masterclasses)
export const searchFolders = createContentSearch(ExploreIndex.Programs)

/**
 * Passes the rest of the payload on as it is and replaces `category` with a filter. Unlike the
 * content searches it asks for no highlighting.
 */
const createCatalogSearch =
  (index: ToolsIndex) =>
  <Document = Record<string, unknown>>({
    payload: { category, ...payload },
    ...call
  }: SearchCall<Pick<ContentPayload, "q" | "category">>) =>
    searchIndex<Document>(index, call, { ...payload, filter: formatSearchFilters({ category }) })

export const searchFAQPurchase = createCatalogSearch(ToolsIndex.ItemSuggestions)
export const searchPregnancyQuestions = createCatalogSearch(ToolsIndex.PregnancyQuestions)

/**
 * The empty filter comes after the spread, so it overrides one in the payload: `{ q: "soup",
 * filter: "a = 1" }` is sent with `filter: ""`.
 */
export const searchRecipes = <Document = Record<string, unknown>>({
  payload,
  ...call
}: SearchCall<object>) =>
  searchIndex<Document>(ToolsIndex.Recipes, call, { ...payload, filter: "" })

type PerIndex<Value> = Partial<Record<ExploreIndex, Value>>

/**
 * `ids` and `attributesToRetrieve` are given per index; category, age level and `q` apply to every
 * query of the request.
 */
interface MultiSearchPayload extends Pick<SearchFilters, "category" | "ageLevel"> {
  ids?: PerIndex<(string | number)[]>
  collections?: ExploreIndex[]
  q?: string
  attributesToRetrieve?: PerIndex<string[]>
}

/**
 * The order matters: it becomes the order of the queries, and a merged hit's `queriesPosition`
 * counts along it when the caller names no collections.
 */
const ALL_COLLECTIONS: ExploreIndex[] = [
  "daily-tips",
  "ferti-tips",
  "guides",
  "masterclasses",
  "partner-videos",
  "posts",
  "programs",
  "weekly-tips",
]

/** What the queries of a request over several indexes have in common. */
const createQuery = (
  index: ExploreIndex,
  locale: UserLocale,
  payload: MultiSearchPayload,
  filters: SearchFilters = {},
) => ({
  indexUid: indexNameByLocale(index, locale),
  filter: formatSearchFilters({
    ...filters,
    category: payload.category,
    ageLevel: payload.ageLevel,
    ids: payload.ids?.[index],
    keys: MULTI_FILTER_KEYS,
  }),
  attributesToRetrieve: payload.attributesToRetrieve?.[index] ?? defaultAttributesToRetrieve[index],
  ...(payload.q && { q: payload.q, ...HIGHLIGHTING }),
})

/** Searches several indexes at once; resolves with a list of hits for each, in the order asked. */
export const multiSearch = async <Document = Record<string, unknown>>({
  token,
  payload,
  signal,
  locale,
}: SearchCall<MultiSearchPayload & { limits?: PerIndex<number> }>) => {
  const collections = payload.collections ?? ALL_COLLECTIONS
  // Rounded up, so the total can pass 20: three collections get 7 each, 21 in all. An empty list
  // makes this Infinity, but then there is no query to use it.
  const defaultLimit = Math.ceil(DEFAULT_LIMIT / collections.length)
  const queries = collections.map(index => ({
    ...createQuery(index, locale, payload),
    limit: payload.limits?.[index] ?? defaultLimit,
  }))
  const answer = await SearchClient<{
    results: (SearchResult<Document> & { indexUid: string })[]
  }>(token, { url: "/multi-search", method: "POST", data: { queries }, signal })
  // Cuts the language off again, "posts____fr" to "posts", so results can be matched with the
  // collections asked for.
  const results = answer.data.results.map(result => ({
    ...result,
    indexUid: getIndexName(result.indexUid),
  }))
  return { ...answer, data: { ...answer.data, results } }
}

interface FederatedPayload extends MultiSearchPayload, Pick<SearchFilters, "excludedAgeLevels"> {
  limit?: number
  offset?: number
  sort?: string
  additionalFilter?: string
}

type FederatedHit<Document> = SearchHit<Document> & {
  _federation: { indexUid: string; queriesPosition: number }
}

/** Searches several indexes at once; resolves with one ranked list. */
export const federatedMultiSearch = async <Document = Record<string, unknown>>({
  token,
  payload,
  signal,
  locale,
}: SearchCall<FederatedPayload>) => {
  // The defaults apply to undefined values only; an empty `collections` stays empty and gives no
  // queries.
  const {
    collections = ALL_COLLECTIONS,
    excludedAgeLevels,
    additionalFilter: baseFilter,
    limit = DEFAULT_LIMIT,
    offset = 0,
    sort = "randomOrder:desc",
  } = payload
  // The queries have no limit of their own, because the merged list has one limit and offset.
  // `baseFilter` and the excluded age levels go into each query's filter, joined with its other
  // conditions by AND.
  const queries = collections.map(index => ({
    ...createQuery(index, locale, payload, { baseFilter, excludedAgeLevels }),
    sort: [sort],
  }))
  // The `federation` object is what asks for one merged list; with `queries` alone the same
  // address answers with a list for each.
  const answer = await SearchClient<{
    hits: FederatedHit<Document>[]
    estimatedTotalHits: number
  }>(token, {
    url: "/multi-search",
    method: "POST",
    data: { federation: { limit, offset }, queries },
    signal,
  })
  // Separates the document from the facts about its origin, so `item` holds no `_federation`. For
  // posts and guides, a hit with `queriesPosition` 1 came from guides.
  const hits = answer.data.hits.map(({ _federation, ...item }) => ({
    item,
    indexUid: getIndexName(_federation.indexUid),
    queriesPosition: _federation.queriesPosition,
  }))
  return { ...answer, data: { ...answer.data, hits } }
}
