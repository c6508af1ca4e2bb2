/*
 * Answers queries on the content collections: filters, sorts, cuts into pages and presents the
 * entries. The query string is parsed with its brackets and checked by a schema, which also turns
 * its texts into numbers and booleans. From that, readQuery prepares the library in the asked
 * language and a function that presents one entry, and both the list and the single entry build on
 * these. Presenting comes last, so filters and sorting see the raw entries, including fields that
 * the answer leaves out.
 */
import type { FastifyRequest } from "fastify"
import { parse } from "qs"
import { z } from "zod"
import { refuse } from "../refusal.ts"
import {
  type Entry,
  type Library,
  languageOf,
  openLibrary,
  Reference,
  type Value,
} from "./library.ts"
import { type Presentation, presentEntry, type Selection } from "./present.ts"

const texts = z.union([z.string(), z.array(z.string())])
/**
 * Strict, so that an operator that isn't supported is an error and not a filter that silently lets
 * everything through.
 */
const condition = z
  .object({ equals: z.string(), not_equals: z.string(), in: texts, not_in: texts })
  .partial()
  .strict()
/**
 * Lazy because the schema contains itself: a selection can hold further selections for nested
 * fields. A query string carries only texts, hence the conversion to booleans.
 */
const selection: z.ZodType<Selection, z.ZodTypeDef, unknown> = z.lazy(() =>
  z.record(z.union([z.enum(["true", "false"]).transform(text => text === "true"), selection])),
)

const collectionQuery = z.object({
  depth: z.coerce.number().int().min(0).max(10).default(2),
  page: z.coerce.number().int().min(1).default(1),
  /** 0 means all. */
  limit: z.coerce.number().int().min(0).default(10),
  pagination: z.enum(["true", "false"]).default("true"),
  sort: z.string().optional(),
  where: z.record(condition).default({}),
  select: selection.optional(),
  populate: z.record(selection).optional(),
  /** "false" leaves the joined lists out. */
  joins: z.unknown(),
})

type Where = z.infer<typeof collectionQuery>["where"]

/** The query in brackets, as in `where[slug][equals]=x` and `where[id][in][]=1`. */
export const bracketedQuery = (request: FastifyRequest) =>
  parse(request.url.split("?")[1] ?? "", { depth: 8, arrayLimit: 10_000, parameterLimit: 10_000 })

const localeQuery = z.object({
  locale: z.string().optional(),
  "fallback-locale": z.string().optional(),
})

export const requestLibrary = (request: FastifyRequest): Library => {
  const { locale, "fallback-locale": fallback } = localeQuery.parse(bracketedQuery(request))
  return openLibrary(languageOf(locale, fallback))
}

export const requestOrigin = (request: FastifyRequest) => `${request.protocol}://${request.host}`

/** The values of a field as texts, to compare with a query. "null" stands for no value. */
const comparable = (value: Value, library: Library): string[] => {
  // Nested lists become one flat list. An empty list gives no texts, so it meets no `equals`, not
  // even "null", and passes any `not_equals`.
  if (Array.isArray(value)) return value.flatMap(part => comparable(part, library))
  return [String(value instanceof Reference ? library.entry(value).id : (value ?? null))]
}

/**
 * All fields and all their operators must hold. A field with several values meets `equals` or `in`
 * if one of them is wanted, and fails `not_equals` or `not_in` if one of them is named. An entry
 * with `slugs` is found by each of these.
 */
const matches = (entry: Entry, where: Where, library: Library) =>
  Object.entries(where).every(([field, condition]) => {
    const values = comparable(
      field === "slug" ? (entry.slugs ?? entry.slug) : entry[field],
      library,
    )
    const holds = (wanted: string | string[]) => [wanted].flat().some(text => values.includes(text))
    return (
      (condition.equals === undefined || holds(condition.equals)) &&
      (condition.in === undefined || holds(condition.in)) &&
      (condition.not_equals === undefined || !holds(condition.not_equals)) &&
      (condition.not_in === undefined || !holds(condition.not_in))
    )
  })

/**
 * Takes rules such as "-date,title", where the minus means descending and later rules decide ties.
 * Two numbers compare as numbers, so 9 comes before 10; anything else compares as text, with a
 * missing value as an empty one. Entries equal in all rules keep their order.
 */
const sorted = (entries: Entry[], sort: string) => {
  const rules = sort.split(",").map(rule => ({
    field: rule.replace(/^-/, ""),
    direction: rule.startsWith("-") ? -1 : 1,
  }))
  return [...entries].sort((one, other) => {
    for (const { field, direction } of rules) {
      const [a, b] = [one[field], other[field]]
      const order =
        typeof a === "number" && typeof b === "number"
          ? a - b
          : String(a ?? "").localeCompare(String(b ?? ""))
      if (order !== 0) return order * direction
    }
    return 0
  })
}

/** For an age level, the categories that refer to it. */
const joinedLists = (name: string, entry: Entry, library: Library): Record<string, Value> => {
  if (name !== "age-level") return {}
  // References and not whole entries, so that the presentation treats these like other related
  // entries, with the same depth and `populate`.
  const docs = (library.collection("category") ?? [])
    .filter(({ age_levels }) => comparable(age_levels, library).includes(String(entry.id)))
    .map(({ id }) => new Reference("category", String(id)))
  return { categories: { docs, hasNextPage: false } }
}

/** Sorts entries by the order in the query, as callers rely on it. */
const inAskedOrder = (entries: Entry[], where: Where, library: Library) => {
  // Only the first field with an `in` decides. For `in` = 7, 3 the entry 7 comes before 3,
  // whatever their order in the collection; an entry with several values takes the earliest place
  // of them.
  const [field, wanted] = Object.entries(where).find(([, condition]) => condition.in) ?? []
  if (!field) return entries
  const order = [wanted?.in ?? []].flat()
  const placeOf = (entry: Entry) =>
    order.findIndex(text => comparable(entry[field], library).includes(text))
  return [...entries].sort((one, other) => placeOf(one) - placeOf(other))
}

const getCollection = (library: Library, name: string) =>
  library.collection(name) ?? refuse(404, `There is no collection "${name}".`)

const readQuery = (request: FastifyRequest) => {
  const query = collectionQuery.parse(bracketedQuery(request))
  const library = requestLibrary(request)
  // The spread passes on `depth`, `select` and `populate` from the query.
  const presentation: Presentation = { ...query, library, origin: requestOrigin(request) }
  const present = (name: string, entry: Entry) => {
    // Joined before presenting, so that `select` applies to the joined lists too.
    const joined = query.joins === "false" ? {} : joinedLists(name, entry, library)
    return presentEntry({ ...entry, ...joined }, presentation)
  }
  return { query, library, present }
}

export const pageOf = <T>(all: T[], page: number, limit: number) => {
  // A limit of 0 puts everything on one page; the minimum of 1 avoids dividing by 0 when there is
  // nothing. With 23 entries, page 3 and limit 10, the page holds the last three, pagingCounter is
  // 21 and nextPage null. A page past the end is empty.
  const size = limit || Math.max(all.length, 1)
  const totalPages = Math.max(1, Math.ceil(all.length / size))
  return {
    docs: all.slice((page - 1) * size, page * size),
    hasNextPage: page < totalPages,
    hasPrevPage: page > 1,
    limit: size,
    nextPage: page < totalPages ? page + 1 : null,
    page,
    pagingCounter: (page - 1) * size + 1,
    prevPage: page > 1 ? page - 1 : null,
    totalDocs: all.length,
    totalPages,
  }
}

export const listEntries = (request: FastifyRequest, name: string) => {
  const { query, library, present } = readQuery(request)
  const found = getCollection(library, name).filter(entry => matches(entry, query.where, library))
  // An explicit `sort` wins over the order of the ids asked for.
  const ordered = query.sort ? sorted(found, query.sort) : inAskedOrder(found, query.where, library)
  const page = pageOf(ordered, query.page, query.limit)
  return { ...page, docs: page.docs.map(entry => present(name, entry)) }
}

export const getEntry = (request: FastifyRequest, name: string, id: string) => {
  const { library, present } = readQuery(request)
  // The id comes from the path as text, so ids are compared as texts.
  const entry = getCollection(library, name).find(entry => String(entry.id) === id)
  return present(name, entry ?? refuse(404, `There is no ${name} ${id}.`))
}
