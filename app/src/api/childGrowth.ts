/*
 * Builds the hooks that read, add, edit and delete a child's weights, heights and cranial
 * perimeters, all from one factory that is told how a kind is stored. The cache holds the
 * service's own records; they become screen values only when a list is read, so a write can put
 * the service's answer into the cache as it comes. After a successful write the same change goes
 * to the child's own list and to the one of the tools tab.
 */
import type { QueryClient } from "@tanstack/react-query"

import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import { isGone } from "./http/failureTexts"
import { httpDelete, httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import { type Edited, getChanges } from "./records/changes"
import type { WriteOptions } from "./records/createRecords"
import {
  type MeasureChange,
  updateCached,
  updateMeasureCache,
  updateMeasureList,
} from "./records/measureLists"
import { updateToolsList } from "./records/toolsCache"

export interface ChildGrowthMeasure {
  id: number
  childId: number
  /** "YYYY-MM-DD" */
  date: string
  /** In kilograms or centimetres. */
  value: number
}

type NewMeasure = Omit<ChildGrowthMeasure, "id">

interface GrowthKind {
  /** The records' path on the main service. */
  url: string
  /** In the keys of the lists and writes. */
  name: string
  /** The field of a stored record that holds the value. */
  field: "weight" | "height" | "perimeter"
  /** Whether the service keeps the value in metres. */
  centimeters?: number
  /** The name of the list in the answer that the tools tab reads. */
  toolsField: string
}

/**
 * The value sits in the field of its kind and may come as a text, so it has to go through Number
 * before it is used.
 */
export type StoredMeasure = Omit<ChildGrowthMeasure, "value"> & {
  [field in GrowthKind["field"]]?: number | string
}

/** A kind of measure of a child. Its lists are read whole, and cached as the service sends them. */
const createGrowthMeasures = ({ url, name, field, centimeters, toolsField }: GrowthKind) => {
  const getKey = (childId?: number) => [`getChild${name}s`, childId]

  // Moves the kind's own field to `value`. With a factor of 100, a stored "1.1" gives
  // 110.00000000000001, which toFixed(1) brings back to 110. A record without the field would give
  // NaN.
  const read = ({ [field]: stored, ...measure }: StoredMeasure): ChildGrowthMeasure => ({
    ...measure,
    value: centimeters ? Number((Number(stored) * centimeters).toFixed(1)) : Number(stored),
  })
  // The reverse of read: 68.5 cm is sent as 0.685. Three decimals in metres keep the same tenth of
  // a centimetre that read rounds to, so a value survives the way there and back.
  const write = ({ date, childId, value }: NewMeasure) => ({
    date,
    childId,
    [field]: centimeters ? Number((value / centimeters).toFixed(3)) : value,
  })

  // The empty change is there for the ordering: map keeps the order it is given, so "oldest first"
  // rests on updateMeasureList.
  const readList = (list: readonly StoredMeasure[]) => updateMeasureList({}, list).map(read)

  // Takes measures in the stored form, never in the screens' form: a converted height would be
  // multiplied by 100 again on the next read.
  const updateLists = async (
    client: QueryClient,
    childId: number,
    change: MeasureChange<StoredMeasure>,
  ) => {
    await updateCached(client, getKey(childId), updateMeasureCache(change))
    await updateToolsList<StoredMeasure>(client, { field: toolsField, childId }, list =>
      updateMeasureList(change, list),
    )
  }

  return {
    /** Converts what the service sends for the screens, oldest first. */
    readList,

    /** Oldest first. Without `enabled` only what another screen has read is given. */
    useList: (childId?: number, enabled = true) =>
      useAuthenticatedQuery({
        queryKey: getKey(childId),
        // The 0 only completes the path for the type checker, as the query isn't enabled without a
        // child.
        queryFn: () => httpGet<StoredMeasure[]>({ url: url + path`/all/${childId ?? 0}` }),
        select: ({ data }) => readList(data),
        enabled: !!childId && enabled,
      }),

    useAdd: (options?: WriteOptions) =>
      useMutationCall({
        ...options,
        mutationKey: [`addChild${name}`],
        mutationFn: (measure: NewMeasure) =>
          httpPost<StoredMeasure>({ url, params: { data: write(measure) } }),
        // The cached entry is the service's answer, which carries the new id; the child comes from
        // what was submitted.
        onSuccess: ({ data: newMeasure }, { childId }, _, { client }) =>
          updateLists(client, childId, { newMeasure }),
      }),

    useEdit: (options?: WriteOptions) =>
      useMutationCall({
        ...options,
        mutationKey: [`editChild${name}`],
        // Both the new and the former values go through write, so that getChanges gets them in the
        // same unit: 69 cm against 68.5 is handed over as 0.69 against 0.685. A field that
        // `before` lacks is taken from the new measure and so counts as equal.
        mutationFn: ({ before, ...measure }: Edited<ChildGrowthMeasure>) => {
          const { id, ...data } = getChanges({
            id: measure.id,
            ...write(measure),
            before: before && write({ ...measure, ...before }),
          })
          return httpPut<StoredMeasure>({ url: url + path`/${id}`, params: { data } })
        },
        // Removing the old record and adding the answer in one change replaces the measure, also
        // when its date has moved.
        onSuccess: ({ data: newMeasure }, { id, childId }, _, { client }) =>
          updateLists(client, childId, { deletedMeasureId: id, newMeasure }),
        // A measure that no longer exists leaves the lists as if it had been deleted here. After
        // any other failure they stay as they were.
        onError: (error, measure, _, { client }) =>
          isGone(error, measure)
            ? updateLists(client, measure.childId, { deletedMeasureId: measure.id })
            : undefined,
      }),

    useDelete: (options?: WriteOptions) =>
      useMutationCall({
        ...options,
        mutationKey: [`deleteChild${name}`],
        // Only the id is sent, but callers must pass the childId too: onSuccess needs it to find
        // the lists.
        mutationFn: ({ id }: Pick<ChildGrowthMeasure, "id" | "childId">) =>
          httpDelete({ url: url + path`/${id}` }),
        onSuccess: (_, { id, childId }, __, { client }) =>
          updateLists(client, childId, { deletedMeasureId: id }),
      }),
  }
}

export const {
  readList: readChildWeights,
  useList: useGetChildWeightList,
  useAdd: useAddChildWeight,
  useEdit: useEditChildWeight,
  useDelete: useDeleteChildWeight,
} = createGrowthMeasures({
  url: "/apifo/child-weights",
  name: "Weight",
  field: "weight",
  toolsField: "childWeight",
})

export const {
  readList: readChildHeights,
  useList: useGetChildHeightList,
  useAdd: useAddChildHeight,
  useEdit: useEditChildHeight,
  useDelete: useDeleteChildHeight,
} = createGrowthMeasures({
  url: "/apifo/child-heights",
  name: "Height",
  field: "height",
  centimeters: 100,
  toolsField: "childHeight",
})

/**
 * Unlike heights, perimeters have no factor, so the stored number is shown and sent as it is.
 */
export const {
  readList: readChildCranials,
  useList: useGetChildCranialList,
  useAdd: useAddChildCranial,
  useEdit: useEditChildCranial,
  useDelete: useDeleteChildCranial,
} = createGrowthMeasures({
  url: "/apifo/child-cranial-perimeters",
  name: "Cranial",
  field: "perimeter",
  toolsField: "childCranialPerimeter",
})
