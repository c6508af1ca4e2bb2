/*
 * Builds a pair of query hooks for one kind of content from two descriptions, one for the list and
 * one for a single document. The reader of the list is set up once, when the library is created.
 * Documents are formatted within the query itself, so the screens get finished items.
 */
import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { type CollectionQuery, formatDocs, getMany, signedIn } from "./collections"
import { type DocumentId, readById } from "./contentDetails"

interface Source<Document, Item> {
  queryKey: string
  collection: string
  query: CollectionQuery
  format: (document: Document) => Item
}

/** The hooks for content that is listed whole and then opened one by one. */
export const createLibrary = <Listed, Item, Document, Detail>({
  list,
  detail,
}: {
  list: Source<Listed, Item>
  detail: Omit<Source<Document, Detail>, "query">
}) => {
  // A query given by the caller is spread last, so its own `all` would win over this default.
  const readList = getMany<Listed>(list.collection, { all: true, ...list.query })
  return {
    useList: () =>
      useAuthenticatedQuery({
        queryKey: [list.queryKey],
        queryFn: async context => formatDocs(await readList(signedIn(context)), list.format),
        select: ({ docs }) => docs,
      }),
    useDetail: (id: DocumentId = "") =>
      useAuthenticatedQuery({
        queryKey: [detail.queryKey, id],
        queryFn: async context =>
          detail.format(await readById<Document>(detail.collection, id, context, 2)),
      }),
  }
}
