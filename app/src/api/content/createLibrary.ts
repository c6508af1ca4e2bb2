import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import {
  type CollectionQuery,
  getMany,
  wrapCMSAuthenticatedQuery,
  wrapWithManyFormatter,
} from "./collections"
import { createIdReader, type DocumentId } from "./contentDetails"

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
  const readList = wrapCMSAuthenticatedQuery(
    wrapWithManyFormatter(
      getMany<Listed>(list.collection, { all: true, ...list.query }),
      list.format,
    ),
  )
  const createReader = createIdReader(detail.collection, detail.format, 2)
  return {
    useList: () =>
      useAuthenticatedQuery({
        queryKey: [list.queryKey],
        queryFn: readList,
        select: ({ docs }) => docs,
      }),
    useDetail: (id: DocumentId = "") =>
      useAuthenticatedQuery({ queryKey: [detail.queryKey, id], queryFn: createReader(id) }),
  }
}
