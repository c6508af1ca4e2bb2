import type { ComponentType } from "react"

import { feedsBetween } from "@/api/childFeeding"
import { sleepsBetween } from "@/api/childSleep"
import { diapersBetween } from "@/api/diapers"
import type { ListWindow } from "@/api/records/datedKind"
import type { RecordId } from "@/api/records/datedPages"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import type { HistoryCardProps, TrackerEntry } from "@/trackers/tracker"

import { diaperTracker } from "../../Diapers/diaperTracker"
import { feedTracker } from "../../Feeding/feedTracker"
import { sleepTracker } from "../../Sleep/sleepTracker"

interface DaySource<Entry extends TrackerEntry> {
  /** In the month. */
  picto: PictogramName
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

/** Hides the kind of a tracker's entries from those who only pass them on. */
const fromTracker = <Entry extends TrackerEntry>(source: DaySource<Entry>) =>
  source as unknown as DaySource<TrackerEntry>

/** The trackers whose entries a child's calendar shows: one line each. */
export const DAY_SOURCES = [
  fromTracker({ picto: "BabyBottle", between: feedsBetween, tracker: feedTracker }),
  fromTracker({ picto: "Bed", between: sleepsBetween, tracker: sleepTracker }),
  fromTracker({ picto: "Diaper", between: diapersBetween, tracker: diaperTracker }),
]
