import type { ComponentType } from "react"

import type { Reading } from "@/design/Loaded"
import type { AccentName } from "@/design/tokens"
import type { DateValue } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import type { ToolRoute } from "@/navigation/routeParams"
import type { Tool } from "@/navigation/toolRegistry"

import type { EntryMark } from "./home/calendarMarks"
import type { HistoryItem } from "./home/entryDays"

export interface TrackerEntry {
  id: number
  /** The local day for which the entry counts. */
  day: string
  comment?: string | null
}

/**
 * The props of the card that shows an entry in the history and in the calendar's sheet. With
 * `onPress` it is a button.
 */
export interface HistoryCardProps<Entry> extends HistoryItem<Entry> {
  onPress?: (entry: Entry) => void
}

/** A child's entries, newest first, as `createChildRecords` lists them. */
export interface EntryList<Entry> extends Reading {
  data: Entry[]
  hasNextPage: boolean
  isFetchingNextPage: boolean
  fetchNextPage: () => unknown
  /** Loads the entries back to a day. */
  handleDisplayEarlier: (date: DateValue) => void
}

/**
 * The key below which a tracker's texts stand. The shared screens use the same names in each:
 * NAVBAR, INFO, LEGEND, BOTTOM_SHEET, SUMMARY, STATISTICS, HISTORY, EMPTY.
 */
export type TrackerTexts = "JOURNALING.FEED" | "JOURNALING.SLEEP" | "JOURNALING.DIAPER"

/** Describes a tracker's entries to the shared screens. */
export interface Tracker<Entry extends TrackerEntry> {
  texts: TrackerTexts
  /** As the family's `register.ts` defines it. */
  tool: Tool
  useList: (child: Kid) => EntryList<Entry>
  /** When an entry began, in ms since 1970. */
  getTime: (entry: Entry) => number
  /** When the time until the next entry starts to count, if not at the beginning. */
  getEnd?: (entry: Entry) => number | undefined
  /** How an entry is drawn on the calendar. */
  getMark: (entry: Entry) => EntryMark
  /** The colours of the marks, by the names of their texts in LEGEND. */
  legend: Record<string, string | readonly [string, string]>
  /** The colour of the calendar's empty hours: lilac when absent. */
  tileBackground?: AccentName
  HistoryCard: ComponentType<HistoryCardProps<Entry>>
  openEntry: (entry: Entry) => void
  historyScreen: ToolRoute
}
