/*
 * Builds readers for the content service's collections and turns their failures into errors that
 * carry the service's own message. A reader is made once from a collection's name and default
 * options, then called with the context of a query: token, abort signal and extra parameters. The
 * collection readers and the deletion share one request function, which picks the query
 * parameters, adds the token and drops empty fields from the answer. Custom endpoints go through
 * the content client instead.
 */
import { BuildEnv } from "@/platform/start/buildEnv"
import { getErrorStatus, readField } from "../http/errors"
import { type HttpRequest, send } from "../http/http"
import { path } from "../http/paths"
import { contentService } from "./contentClients"
import { getPayloadLocaleParams } from "./contentLocale"
import { dropEmptyFields, formatReadable } from "./emptyFields"

/** The name under which a reader's context carries a document's id. */
export const docId = "id"

/**
 * The limit of each request when the caller's parameters lead to none: 2500 documents then take
 * three requests, of 1000, 1000 and 500.
 */
const PAGE_SIZE = 1000

export interface CollectionQuery {
  depth?: number
  page?: number
  limit?: number
  draft?: boolean
  pagination?: boolean
  fallbackLocale?: string
  locale?: string
  sort?: string | string[]
  select?: object
  where?: object
  populate?: object
  joins?: object | false
  /** Read every page; the service is never sent this. */
  all?: boolean
}

/** What the query layer gives a reader, and what a caller adds. */
export interface ReaderContext {
  token?: string
  signal?: AbortSignal
  params?: CollectionQuery
  [docId]?: string | number
  slug?: string
  all?: boolean
}

export interface CmsPage<Document> {
  docs: Document[]
  hasNextPage: boolean
  hasPrevPage: boolean
  limit: number
  page?: number
  pagingCounter: number
  prevPage?: number | null
  totalDocs: number
  totalPages: number
}

/** The service's refusal of a read, with the first sentence that it gave for it. */
const toServiceError = (failure: unknown) => {
  // A failure without a status goes on unchanged, so callers still get the original error.
  const status = getErrorStatus(failure)
  if (!status) return failure
  const data = readField(failure, "data")
  const errors = readField(data, "errors")
  const texts = [
    readField(Array.isArray(errors) ? errors[0] : undefined, "message"),
    readField(data, "message"),
    readField(failure, "statusText"),
  ]
  // The first text that isn't empty wins: the first listed error, then the body's message, then
  // the status text. If a 403 brings none of them, the message is "403".
  const message = String(texts.find(text => typeof text === "string" && text) ?? status)
  return Object.assign(new Error(message), {
    status,
    errors: Array.isArray(errors) ? errors : [{ message }],
    // Without the server's address, so that no alert "being updated" covers the app: the content
    // that surrounds a screen may be missing.
    response: { status, data, config: { url: readField(readField(failure, "config"), "url") } },
  })
}

/**
 * Fields are copied by name, so an option that isn't listed here never reaches the address.
 * Several sort fields become one text: ["title", "-id"] is sent as "title,-id".
 */
const toQuery = (query: CollectionQuery) => ({
  depth: query.depth,
  page: query.page,
  limit: query.limit,
  draft: query.draft,
  pagination: query.pagination,
  "fallback-locale": query.fallbackLocale,
  locale: query.locale,
  sort: Array.isArray(query.sort) ? query.sort.join(",") : query.sort,
  select: query.select,
  where: query.where,
  populate: query.populate,
  joins: query.joins,
})

const request = async <Data>(
  { token, signal }: Pick<ReaderContext, "token" | "signal">,
  url: string,
  query: CollectionQuery,
  method: HttpRequest["method"] = "GET",
) => {
  try {
    const { data } = await send<Data>(() => ({
      method,
      baseURL: BuildEnv.PAYLOAD_URL,
      url,
      params: toQuery(query),
      headers: token ? { "qel-jwt": token } : {},
      signal,
    }))
    return dropEmptyFields(data)
  } catch (failure) {
    throw toServiceError(failure)
  }
}

/**
 * Later spreads win: the caller's params override the reader's options, and these override the
 * locale defaults.
 */
export const getOne =
  <Document>(collection: string, options?: CollectionQuery) =>
  (context: ReaderContext) =>
    request<Document>(context, path`/${collection}/${context[docId] ?? ""}`, {
      ...getPayloadLocaleParams(collection),
      ...options,
      ...context.params,
    })

export const getOneBySlug =
  <Document>(collection: string, options?: CollectionQuery) =>
  async (context: ReaderContext & { slug: string }) => {
    // The limit and pagination come last so that neither options nor params can change them: one
    // document is enough, and no count of pages is needed.
    const { docs } = await request<CmsPage<Document>>(context, path`/${collection}`, {
      where: { slug: { equals: context.slug } },
      ...getPayloadLocaleParams(collection),
      ...options,
      ...context.params,
      limit: 1,
      pagination: false,
    })
    if (docs.length) return docs[0]
    // An empty list is a successful answer for the service, so the 404 is made here; callers can
    // then treat a missing slug like any other missing document.
    const missing = new Error(`Document from ${collection} with slug ${context.slug} not found`)
    throw Object.assign(missing, { code: "404", status: 404 })
  }

/**
 * Describes the collected documents as one full page, so that nobody who reads the result tries to
 * page on. Fields not set here come from the last page read.
 */
const joinAllPages = <Document>(page: CmsPage<Document>, docs: Document[]): CmsPage<Document> => ({
  ...page,
  docs,
  hasNextPage: false,
  hasPrevPage: false,
  limit: docs.length,
  page: 1,
  pagingCounter: docs.length,
  prevPage: null,
  totalDocs: docs.length,
  totalPages: 1,
})

export const getMany =
  <Document>(collection: string, options: CollectionQuery = {}) =>
  async (context: ReaderContext): Promise<CmsPage<Document>> => {
    const { params } = context
    // Without params the options' own page and limit don't count.
    const first = params ? { ...options, ...params } : {}
    // The limit and page follow the spreads on purpose: a page number in params would otherwise
    // replace the one the loop asks for, and the same page would be read again. If the options say
    // limit 20 but the context has no params, the limit is 1000.
    const readPage = (page: number) =>
      request<CmsPage<Document>>(context, path`/${collection}`, {
        ...getPayloadLocaleParams(collection),
        ...options,
        ...params,
        limit: first.limit ?? PAGE_SIZE,
        page,
      })

    let page = await readPage(first.page ?? 1)
    // The context decides first, then the reader's options, and without either every following
    // page is read. A single page is returned untouched, so its hasNextPage still tells whether
    // more exist.
    if (!(context.all ?? options.all ?? true)) return page
    const docs = [...page.docs]
    // Pages are read one after another, each number following from the last answer: after page 1
    // of 3 come 2 and 3. Reading starts at the page asked for, so earlier pages aren't in the
    // result.
    while (page.hasNextPage) {
      page = await readPage((page.page ?? 1) + 1)
      docs.push(...page.docs)
    }
    return joinAllPages(page, docs)
  }

/** Deletes every document that the filter matches. */
export const deleteMany = (
  token: string,
  { collection, where }: { collection: string; where: object },
) =>
  request<unknown>(
    { token },
    path`/${collection}`,
    { ...getPayloadLocaleParams(collection), where },
    "DELETE",
  )

interface EndpointRequest {
  path: string
  query?: Record<string, unknown>
  signal?: AbortSignal
  token?: string
}

/** Reads one of the service's own endpoints, such as "/daily-tip/family". */
export const customEndpoint = <Data>({ path: url, query, signal, token }: EndpointRequest) =>
  contentService.httpGet<Data>(url, { params: query, signal, token })

/**
 * Has the shape of a 401 answer, so code that looks at the response's status can handle it like a
 * refusal by the server, although nothing was sent.
 */
const createUnauthorizedError = () =>
  Object.assign(new Error("No token"), {
    code: "NO_TOKEN",
    response: { status: 401, statusText: "Unauthorized", data: {} },
  })

/** The options for a request of a signed-in user. Throws when there is no token. */
export const signedIn = ({ token, signal }: ReaderContext) => {
  // An empty token counts as none.
  if (!token) throw createUnauthorizedError()
  return { token, signal }
}

/**
 * Only the documents change; the page's counts are copied as they came, not worked out again.
 */
export const formatDocs = <Document, Output>(
  { docs, ...page }: CmsPage<Document>,
  format: (document: Document) => Output,
): CmsPage<Output> => ({ ...page, docs: formatReadable(docs, format) })

/** The content service's texts are markdown already. */
export const richTextToMd = (text?: string | null) => text ?? ""
