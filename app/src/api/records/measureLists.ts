import type { QueryClient, QueryKey } from "@tanstack/react-query"

import type { ApiResponse } from "../http/http"

/** What a list that is read whole holds. */
interface Measure {
  id: number
  /** "YYYY-MM-DD" */
  date: string
}

export interface MeasureChange<Entry extends Measure> {
  deletedMeasureId?: number
  newMeasure?: Entry
}

/** A list after a change, oldest first; of one day the entry that was made first comes first. */
export const updateMeasureList = <Entry extends Measure>(
  { deletedMeasureId, newMeasure }: MeasureChange<Entry>,
  list: readonly Entry[],
): Entry[] => {
  const replaced = [deletedMeasureId, newMeasure?.id].map(Number)
  return [
    ...list.filter(({ id }) => !replaced.includes(Number(id))),
    ...(newMeasure ? [newMeasure] : []),
  ].sort(
    (one, other) =>
      Date.parse(one.date) - Date.parse(other.date) || Number(one.id) - Number(other.id),
  )
}

/** The same change for the answer that a cache holds. */
export const updateMeasureCache =
  <Entry extends Measure>(change: MeasureChange<Entry>) =>
  (answer: ApiResponse<Entry[]>): ApiResponse<Entry[]> => ({
    ...answer,
    data: updateMeasureList(change, answer.data),
  })

/**
 * Changes what is cached under a key. Where nothing has been read, or an answer that may be older
 * than the change is on its way, the list is asked for anew.
 */
export const updateCached = async <Data>(
  client: QueryClient,
  queryKey: QueryKey,
  update: (data: Data) => Data,
) => {
  const filter = { queryKey, exact: true }
  const isReading = client.isFetching(filter) > 0
  await client.cancelQueries(filter)
  const data = client.getQueryData<Data>(queryKey)
  if (data !== undefined) client.setQueryData<Data>(queryKey, update(data))
  if (data === undefined || isReading) void client.invalidateQueries(filter)
}
