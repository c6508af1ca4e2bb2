/*
 * Sets up the pregnant user's symptom entries by day, on the same record factory as other calendar
 * entries. The owner is the user in the store, which the two reading hooks pass in, while the
 * writing hook is exported as it comes. The factory also receives the query key of the pregnancy
 * wrap as its summary key.
 */
import type { AppUser } from "@/domain/user"
import { useAppSelector } from "@/store/hooks"

import { PREGNANCY_WRAP_QUERY_KEYS } from "../pregnancyWrap"
import { createDayRecords, type DayRecord } from "../records/dayRecords"
import { FIRST_CALENDAR_DAY } from "./firstDay"

/** How the pregnant user felt on a day. */
export interface PregnancySymptomEntry extends DayRecord {
  id: number
  appUserId: number
  /** An item of the vocabulary, or the text of one of the user's own. */
  symptom: string
}

/**
 * A draft names only the date and the symptom; the id and the owner aren't part of it.
 */
const symptoms = createDayRecords<
  AppUser,
  PregnancySymptomEntry,
  Pick<PregnancySymptomEntry, "date" | "symptom">
>({
  queryKeys: {
    LIST: ["pregnancySymptomListAll"],
    LIST_DAY: "pregnancySymptomListDay",
    CREATE: ["pregnancySymptomCreate"],
    UPDATE: ["pregnancySymptomUpdate"],
    DELETE: ["pregnancySymptomDelete"],
  },
  baseUrl: "/apifo/pregnancy-symptoms",
  ownerKey: "appUserId",
  ownerIdAppUser: true,
  firstDay: FIRST_CALENDAR_DAY,
  summaryKey: PREGNANCY_WRAP_QUERY_KEYS.get,
})

const useUser = () => useAppSelector(state => state.user.data)

export const usePregnancySymptomList = () => symptoms.useList(useUser())
export const usePregnancySymptomListDay = (day: string) => symptoms.useDay(useUser(), day)
export const usePregnancySymptomWrites = symptoms.useWrites
