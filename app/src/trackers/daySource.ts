import type { ComponentType } from "react"

import type { ListWindow } from "@/api/records/createRecords"
import type { RecordId } from "@/api/records/datedPages"

import type { HistoryCardProps, TrackerEntry } from "./tracker"

declare module "@/navigation/toolRegistry" {
  interface ToolParts {
    /** For the child's calendar, which shows the tool's entries on their days. */
    calendar: DaySource<TrackerEntry>
  }
}

interface DaySource<Entry extends TrackerEntry> {
  /** Of the tracker's records, as `createChildRecords` gives it. */
  between: {
    key: string[]
    read: (childId: RecordId, window: ListWindow) => Promise<Entry[]>
  }
  tracker: {
    getTime: (entry: Entry) => number
    HistoryCard: ComponentType<HistoryCardProps<Entry>>
    openEntry: (entry: Entry) => void
  }
}

/** What a child's calendar needs of a tracker. It only passes the entries on, whatever their type. */
export const createDaySource = <Entry extends TrackerEntry>(source: DaySource<Entry>) =>
  source as unknown as DaySource<TrackerEntry>
