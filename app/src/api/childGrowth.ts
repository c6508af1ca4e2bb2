import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import { httpDelete, httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import type { WriteOptions } from "./records/datedRecords"
import { updateCached, updateMeasureCache, updateMeasureList } from "./records/measureLists"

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
  /** Heights travel in metres. */
  centimeters?: number
}

type StoredMeasure = Omit<ChildGrowthMeasure, "value"> & {
  [field in GrowthKind["field"]]?: number | string
}

/** A kind of measure of a child. Its lists are read whole, and cached as the service sends them. */
const createGrowthMeasures = ({ url, name, field, centimeters }: GrowthKind) => {
  const getKey = (childId?: number) => [`getChild${name}s`, childId]

  const read = ({ [field]: stored, ...measure }: StoredMeasure): ChildGrowthMeasure => ({
    ...measure,
    value: centimeters ? Number((Number(stored) * centimeters).toFixed(1)) : Number(stored),
  })
  const write = ({ date, childId, value }: NewMeasure) => ({
    date,
    childId,
    [field]: centimeters ? Number((value / centimeters).toFixed(3)) : value,
  })

  return {
    /** Oldest first. Without `enabled` only what another screen has read is given. */
    useList: (childId?: number, enabled = true) =>
      useAuthenticatedQuery({
        queryKey: getKey(childId),
        queryFn: () => httpGet<StoredMeasure[]>({ url: url + path`/all/${childId ?? 0}` }),
        select: ({ data }) => updateMeasureList({}, data).map(read),
        enabled: !!childId && enabled,
      }),

    useAdd: (options?: WriteOptions) =>
      useMutationCall({
        ...options,
        mutationKey: [`addChild${name}`],
        mutationFn: (measure: NewMeasure) =>
          httpPost<StoredMeasure>({ url, params: { data: write(measure) } }),
        onSuccess: ({ data: newMeasure }, { childId }, _, { client }) =>
          updateCached(client, getKey(childId), updateMeasureCache({ newMeasure })),
      }),

    useEdit: (options?: WriteOptions) =>
      useMutationCall({
        ...options,
        mutationKey: [`editChild${name}`],
        mutationFn: ({ id, ...measure }: ChildGrowthMeasure) =>
          httpPut<StoredMeasure>({ url: url + path`/${id}`, params: { data: write(measure) } }),
        onSuccess: ({ data: newMeasure }, { id, childId }, _, { client }) =>
          updateCached(
            client,
            getKey(childId),
            updateMeasureCache({ deletedMeasureId: id, newMeasure }),
          ),
      }),

    useDelete: (options?: WriteOptions) =>
      useMutationCall({
        ...options,
        mutationKey: [`deleteChild${name}`],
        mutationFn: ({ id }: Pick<ChildGrowthMeasure, "id" | "childId">) =>
          httpDelete({ url: url + path`/${id}` }),
        onSuccess: (_, { id, childId }, __, { client }) =>
          updateCached(
            client,
            getKey(childId),
            updateMeasureCache<StoredMeasure>({ deletedMeasureId: id }),
          ),
      }),
  }
}

export const {
  useList: useGetChildWeightList,
  useAdd: useAddChildWeight,
  useEdit: useEditChildWeight,
  useDelete: useDeleteChildWeight,
} = createGrowthMeasures({ url: "/apifo/child-weights", name: "Weight", field: "weight" })

export const {
  useList: useGetChildHeightList,
  useAdd: useAddChildHeight,
  useEdit: useEditChildHeight,
  useDelete: useDeleteChildHeight,
} = createGrowthMeasures({
  url: "/apifo/child-heights",
  name: "Height",
  field: "height",
  centimeters: 100,
})

export const {
  useList: useGetChildCranialList,
  useAdd: useAddChildCranial,
  useEdit: useEditChildCranial,
  useDelete: useDeleteChildCranial,
} = createGrowthMeasures({
  url: "/apifo/child-cranial-perimeters",
  name: "Cranial",
  field: "perimeter",
})
