import { createChildRecords, createQueryKeys } from "./records/createRecords"

export type DiaperContent = "urine" | "stool" | "both"

export interface DiaperEntry {
  id: number
  childId: number
  /** ISO text in UTC */
  date: string
  /** The local day of the change. */
  day: string
  content: DiaperContent
  comment?: string | null
}

export const DIAPERS_QUERY_KEYS = createQueryKeys("diaper", "diaperListAll")

/** The list is a child's diapers, newest first, as far back as a screen has asked for. */
export const {
  useEntityList: useDiaperList,
  useCreateEntity: useCreateDiaperMeasure,
  useEditEntity: useUpdateDiaperMeasure,
  useDeleteEntity: useDeleteDiaperMeasure,
  addEntityToCache: addDiaperToCache,
  deleteEntityFromCache: deleteDiaperFromCache,
  between: diapersBetween,
  readEntries: readDiapers,
} = createChildRecords<DiaperEntry>({
  queryKeys: DIAPERS_QUERY_KEYS,
  baseUrl: "/apifo/diapers-tracker",
  paginationKey: "date",
  toolsField: "diaperTracker",
})
