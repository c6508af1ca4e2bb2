import type { ViewedGroup } from "@/domain/contentKinds"

export interface TrackProgress {
  /** In whole seconds. */
  elapsed?: number | null
  completed?: boolean
  /** The user took the masterclass off the list of those to resume. */
  discard?: boolean
  updated_at?: string
}

export interface TrackInfos extends TrackProgress {
  track: number
}

/** By track id; `completed` stands for the whole masterclass. */
export interface MasterclassProgress {
  completed?: boolean
  [trackId: string]: TrackProgress | boolean | undefined
}

type ViewedItems = Record<string, true>

/** What the user has read, watched or listened to. */
export type ViewedContent = Record<Exclude<ViewedGroup, "masterclasses">, ViewedItems> & {
  masterclasses: Record<string, MasterclassProgress>
}

export interface ViewedContentEntry {
  data: ViewedContent
}

export const VIEWED_CONTENT_QUERY_KEY = ["viewedContent"]

const NOTHING_VIEWED: ViewedContent = {
  posts: {},
  guides: {},
  dailyTips: {},
  partnerVideos: {},
  weeklyTips: {},
  fertiTips: {},
  masterclasses: {},
}

/** The tracks that a masterclass has a record of, by their ids. */
export const getTracks = (masterclass: MasterclassProgress = {}) =>
  Object.entries(masterclass).flatMap(([id, track]): [string, TrackProgress][] =>
    id !== "completed" && typeof track === "object" ? [[id, track]] : [],
  )

export const checkMasterclassCompleted = (masterclass: MasterclassProgress) =>
  getTracks(masterclass).every(([, { completed }]) => completed)

const updateMasterclass = (
  masterclass: MasterclassProgress = {},
  { track, ...progress }: TrackInfos,
): MasterclassProgress => {
  const tracks = Object.fromEntries(getTracks(masterclass))
  tracks[track] = { ...tracks[track], ...progress }
  if (progress.discard === false)
    for (const id of Object.keys(tracks)) tracks[id] = { ...tracks[id], discard: false }
  return { ...tracks, completed: checkMasterclassCompleted(tracks) }
}

interface ContentView {
  itemType: ViewedGroup
  itemId?: number | string
  /** For masterclasses. */
  trackInfos?: TrackInfos
  oldData?: ViewedContentEntry
}

/** What was viewed, with one item more, or with the progress of a masterclass's track. */
export const addViewedContent = ({
  itemType,
  itemId,
  trackInfos,
  oldData,
}: ContentView): ViewedContentEntry => {
  const data: ViewedContent = { ...NOTHING_VIEWED, ...oldData?.data }
  if (!itemId) return { data }
  if (itemType !== "masterclasses")
    return { data: { ...data, [itemType]: { ...data[itemType], [itemId]: true } } }
  if (!trackInfos) return { data }
  const masterclass = updateMasterclass(data.masterclasses[itemId], trackInfos)
  return { data: { ...data, masterclasses: { ...data.masterclasses, [itemId]: masterclass } } }
}
