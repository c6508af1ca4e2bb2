import { createChildRecords, createQueryKeys } from "./records/createRecords"

export const SLEEP_TYPE = { NAP: "NAP", NIGHT: "NIGHT" } as const
export type SleepType = (typeof SLEEP_TYPE)[keyof typeof SLEEP_TYPE]

interface SleepFields {
  id: number
  childId: number
  type: SleepType
  /** The local day on which it began. */
  day: string
  comment?: string | null
}

/** A sleep as the service sends it, its times as ISO texts. */
export interface ChildSleepEntry extends SleepFields {
  start: string
  end?: string | null
}

/** A sleep as the screens use it, its times in ms since 1970. */
export interface ChildSleep extends SleepFields {
  start: number
  /** Null while it goes on. */
  end: number | null
}

export const formatChildSleep = ({ start, end, ...entry }: ChildSleepEntry): ChildSleep => ({
  ...entry,
  start: Date.parse(start),
  end: end ? Date.parse(end) : null,
})

export const CHILD_SLEEP_QUERY_KEYS = createQueryKeys("childSleep")

/** The list is a child's sleeps, newest first, as far back as a screen has asked for. */
export const {
  useEntityList: useListChildSleep,
  useCreateEntity: useCreateSleep,
  useEditEntity: useEditSleep,
  useDeleteEntity: useDeleteSleep,
  addEntityToCache: addSleepToCache,
  deleteEntityFromCache: deleteSleepFromCache,
  between: sleepsBetween,
  readEntries: readSleeps,
} = createChildRecords<ChildSleepEntry, ChildSleep>({
  queryKeys: CHILD_SLEEP_QUERY_KEYS,
  baseUrl: "/apifo/child-sleep",
  paginationKey: "start",
  toolsField: "childSleep",
  formatOutput: formatChildSleep,
})
