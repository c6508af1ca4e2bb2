/*
 * Binds each of the two calendars, a child's care entries and a pregnancy's symptoms, to its
 * queries, writes, analytics and stored settings behind one `DiaryKind`. Screens take a
 * `DiaryKind` and call its hooks without knowing which calendar it is. Items and notes go through
 * the API hooks; own items and visible groups come from the app's store. Members starting with
 * `use` are hooks, so a mounted component must call them in each render and keep the same diary.
 */
import { logAddChildCalendarEntry, logAddPregnancyCalendarSymptom } from "@/analytics/trackerEvents"
import {
  type CalendarNote,
  useChildCalendarNoteDay,
  useChildCalendarNoteWrites,
  useUserCalendarNoteDay,
  useUserCalendarNoteWrites,
} from "@/api/calendar/calendarNotes"
import { useChildCareEntryListDay, useChildCareEntryWrites } from "@/api/calendar/childCareEntries"
import {
  usePregnancySymptomListDay,
  usePregnancySymptomWrites,
} from "@/api/calendar/pregnancySymptoms"
import type { Edited } from "@/api/records/changes"
import type { Reading } from "@/design/Loaded"
import { CARE_GROUPS, SYMPTOM_GROUPS } from "@/domain/calendarItems"
import type { Kid } from "@/domain/user"
import { useAppSelector } from "@/store/hooks"
import {
  useAddChildCareEntryNote,
  useRemoveChildCareEntryNotes,
} from "@/store/slices/childCareEntryNotes"
import {
  useSetChildCareEntryPreferences,
  useVisibleChildCareEntryGroups,
} from "@/store/slices/childCareEntryPreferences"
import {
  useAddPregnancySymptomNote,
  useRemovePregnancySymptomNotes,
} from "@/store/slices/pregnancySymptomNotes"
import {
  useSetPregnancySymptomPreferences,
  useVisiblePregnancySymptomGroups,
} from "@/store/slices/pregnancySymptomPreferences"

import { CARE_ITEMS, type ItemKind, isOwnItem, SYMPTOM_ITEMS } from "./itemKinds"

/**
 * Shared by both calendars: `symptom` also holds the item of a care entry.
 */
export interface DayItem {
  id: number
  date: string
  symptom: string
}

/**
 * `refetch` reports a failure through `isError`, so callers have to look at the result instead of
 * relying on a rejection.
 */
interface DayReading<Entry> extends Reading {
  data?: Entry[]
  isFetching: boolean
  refetch: () => Promise<{ isError: boolean }>
}

/**
 * What a caller supplies for a new record. The child's id isn't part of it, as `ofChild` adds it
 * for the care calendar.
 */
type ItemDraft = Pick<DayItem, "date" | "symptom">
type NoteDraft = Pick<CalendarNote, "date" | "content">

interface Writes<Draft> {
  create: (draft: Draft) => Promise<unknown>
  edit: (draft: Edited<Draft & { id: number }>) => Promise<unknown>
  remove: (id: number) => Promise<unknown>
}

/** How entries of a calendar are stored, with the user's settings for it. */
export interface DiaryKind extends ItemKind {
  /** `child` is only needed for a child's calendar. */
  useItems: (day: string, child?: Kid) => DayReading<DayItem>
  useNotes: (day: string, child?: Kid) => DayReading<CalendarNote>
  useItemWrites: (child?: Kid) => Writes<ItemDraft>
  useNoteWrites: (child?: Kid) => Writes<NoteDraft>
  /**
   * Takes the shape that `describeItem` returns, in which the user's own texts are replaced by
   * "custom".
   */
  logItem: (item: { name: string; category: string }) => void
  /** The user's own items, kept on the device. */
  useOwnItems: () => {
    list: readonly string[]
    add: (item: string) => void
    remove: (items: string[]) => void
  }
  useGroups: () => {
    shown: readonly string[]
    setShown: (group: string, isShown: boolean) => void
  }
}

/** Adds the child's id to records before they are written. */
const ofChild = <Draft extends object>(
  { create, edit, remove }: Writes<Draft & { childId: number }>,
  { id: childId }: Pick<Kid, "id"> = { id: 0 },
): Writes<Draft> => ({
  // For child 7 a draft of `date` and `content` is written as `date`, `content` and `childId` 7.
  // `remove` is passed on unchanged, as a record's id is enough for it.
  create: draft => create({ ...draft, childId }),
  edit: draft => edit({ ...draft, childId }),
  remove,
})

export const CARE_DIARY: DiaryKind = {
  ...CARE_ITEMS,
  // The API hook takes the child first, the `DiaryKind` the day first, so the arguments swap
  // places.
  useItems: (day, child) => useChildCareEntryListDay(child, day),
  useNotes: (day, child) => useChildCalendarNoteDay(child, day),
  useItemWrites: child => ofChild<ItemDraft>(useChildCareEntryWrites(), child),
  useNoteWrites: child => ofChild<NoteDraft>(useChildCalendarNoteWrites(), child),
  logItem: item => void logAddChildCalendarEntry(item),
  useOwnItems: () => ({
    list: useAppSelector(state => state.childCareEntryNotes.list),
    add: useAddChildCareEntryNote(),
    remove: useRemoveChildCareEntryNotes(),
  }),
  useGroups: () => {
    const setPreference = useSetChildCareEntryPreferences()
    return {
      shown: useVisibleChildCareEntryGroups(),
      setShown: (name, isShown) => {
        // Narrows the plain string to a group name the setting accepts; an unknown name changes
        // nothing. The setting is expressed the other way round: hiding a group passes
        // `deactivated` true.
        const group = CARE_GROUPS.find(known => known.name === name)?.name
        if (group) setPreference({ group, deactivated: !isShown })
      },
    }
  },
}

/**
 * No `ofChild` here: these records get no child's id, so the hooks fit as they are.
 */
export const SYMPTOM_DIARY: DiaryKind = {
  ...SYMPTOM_ITEMS,
  useItems: usePregnancySymptomListDay,
  useNotes: useUserCalendarNoteDay,
  useItemWrites: usePregnancySymptomWrites,
  useNoteWrites: useUserCalendarNoteWrites,
  logItem: item => void logAddPregnancyCalendarSymptom(item),
  useOwnItems: () => ({
    list: useAppSelector(state => state.pregnancySymptomNotes.list),
    add: useAddPregnancySymptomNote(),
    remove: useRemovePregnancySymptomNotes(),
  }),
  useGroups: () => {
    const setPreference = useSetPregnancySymptomPreferences()
    return {
      shown: useVisiblePregnancySymptomGroups(),
      setShown: (name, value) => {
        const group = SYMPTOM_GROUPS.find(known => known.name === name)?.name
        // Passes `value` as it is, unlike the care setting: true means shown.
        if (group) setPreference({ group, value })
      },
    }
  },
}

/** The name of an item for analytics. The user's own texts aren't sent. */
export const describeItem = (kind: ItemKind, item: string) => ({
  name: isOwnItem(kind, item) ? "custom" : item,
  category: kind.getGroup(item).name,
})
