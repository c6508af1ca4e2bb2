import type { Kid } from "@/domain/user"

import { createDayRecords, type DayRecord } from "../records/dayRecords"
import { FIRST_CALENDAR_DAY } from "./firstDay"

/** Something that was done for a child or seen in it on a day. */
export interface ChildCareEntry extends DayRecord {
  id: number
  childId: number
  /** An item of the vocabulary, or the text of one of the user's own. */
  symptom: string
}

export const {
  useList: useChildCareEntryList,
  useDay: useChildCareEntryListDay,
  useWrites: useChildCareEntryWrites,
} = createDayRecords<Kid, ChildCareEntry, Omit<ChildCareEntry, "id">>({
  queryKeys: {
    LIST: ["childCareEntryListAll"],
    LIST_DAY: "childCareEntryListDay",
    CREATE: ["childCareEntryCreate"],
    UPDATE: ["childCareEntryUpdate"],
    DELETE: ["childCareEntryDelete"],
  },
  baseUrl: "/apifo/child-care-entries",
  ownerKey: "childId",
  firstDay: FIRST_CALENDAR_DAY,
})
