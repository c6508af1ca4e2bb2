import type { ComponentType } from "react"

import type { ListWindow } from "@/api/records/createRecords"
import type { RecordId } from "@/api/records/datedPages"

import type { HistoryCardProps, TrackerEntry } from "./tracker"

declare module "@/navigation/toolRegistry" {
  interface ToolParts {
    /** How the child's calendar reads and shows the tool's entries. */
    calendar: DaySource<TrackerEntry>
  }
}

interface DaySource<Entry extends TrackerEntry> {
  /** `between` of the tracker's records: see `createChildRecords`. */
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

/** Makes a tracker's entries available to the child's calendar, which needn't know their type. */
export const createDaySource = <Entry extends TrackerEntry>(source: DaySource<Entry>) =>
  source as unknown as DaySource<TrackerEntry>
