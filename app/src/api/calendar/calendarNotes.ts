/*
 * Sets up the reading and writing of calendar notes for two kinds of owner, a child and the
 * signed-in user. Both go through createDayRecords with the same text field and first day, but
 * with their own query keys and address, so their caches stay apart. The child hooks are exported
 * as they come, while the user's reading hooks take their owner from the store.
 */
import type { AppUser, Kid } from "@/domain/user"
import { useAppSelector } from "@/store/hooks"

import { createDayRecords, type DayRecord } from "../records/dayRecords"
import { FIRST_CALENDAR_DAY } from "./firstDay"

/** What the user wrote about a day: one text for each child, and one for the user. */
export interface CalendarNote extends DayRecord {
  id: number
  /** Never empty. */
  content: string
}

type ChildCalendarNote = CalendarNote & { childId: number }
type UserCalendarNote = CalendarNote & { appUserId: number }

export const {
  useList: useChildCalendarNoteList,
  useDay: useChildCalendarNoteDay,
  useWrites: useChildCalendarNoteWrites,
} = createDayRecords<Kid, ChildCalendarNote, Omit<ChildCalendarNote, "id">>({
  queryKeys: {
    LIST: ["childCalendarNote"],
    LIST_DAY: "childCalendarNoteDay",
    CREATE: ["childCalendarNoteCreate"],
    UPDATE: ["childCalendarNoteUpdate"],
    DELETE: ["childCalendarNoteDelete"],
  },
  baseUrl: "/apifo/child-calendar-notes",
  ownerKey: "childId",
  textField: "content",
  firstDay: FIRST_CALENDAR_DAY,
})

/**
 * Unlike a child's note, a new note of the user is written without its owner's id: the draft has
 * only the date and the content.
 */
const userNotes = createDayRecords<
  AppUser,
  UserCalendarNote,
  Pick<UserCalendarNote, "date" | "content">
>({
  queryKeys: {
    LIST: ["userCalendarNote"],
    LIST_DAY: "userCalendarNoteDay",
    CREATE: ["userCalendarNoteCreate"],
    UPDATE: ["userCalendarNoteUpdate"],
    DELETE: ["userCalendarNoteDelete"],
  },
  baseUrl: "/apifo/user-calendar-notes",
  ownerKey: "appUserId",
  textField: "content",
  ownerIdAppUser: true,
  firstDay: FIRST_CALENDAR_DAY,
})

const useUser = () => useAppSelector(state => state.user.data)

export const useUserCalendarNoteList = () => userNotes.useList(useUser())
export const useUserCalendarNoteDay = (day: string) => userNotes.useDay(useUser(), day)
export const useUserCalendarNoteWrites = userNotes.useWrites
