import { createChildRecords, createQueryKeys } from "./records/createRecords"

interface FeedFields<DateTime> {
  id: number
  childId: number
  /** When the feed started. */
  date: DateTime
  /** The local day on which it started: a feed counts wholly for that day. */
  day: string
  comment?: string | null
}

/** A feed as the service sends it; what is 0 or false can be missing. */
export interface ChildFeedEntry extends FeedFields<string> {
  type: "BREAST" | "BOTTLE"
  leftBreastDurationSecond?: number | null
  rightBreastDurationSecond?: number | null
  bottleMilliliter?: number | null
  motherMilk?: boolean | null
}

/** The two sides follow each other: the feed lasts their sum. */
export interface Breastfeed extends FeedFields<number> {
  type: "BREAST"
  leftBreastDurationSecond: number
  rightBreastDurationSecond: number
}

export interface Bottle extends FeedFields<number> {
  type: "BOTTLE"
  bottleMilliliter: number
  /** False for formula. */
  motherMilk: boolean
}

/** A feed as the screens use it, its date in ms since 1970. */
export type ChildFeed = Breastfeed | Bottle

type Sent<Feed extends ChildFeed> = Omit<Feed, "id" | "day" | "date"> & { date: string }
export type FeedDraft = Sent<Breastfeed> | Sent<Bottle>

export const formatChildFeed = ({ type, ...entry }: ChildFeedEntry): ChildFeed => {
  const date = Date.parse(entry.date)
  return type === "BREAST"
    ? {
        ...entry,
        type,
        date,
        leftBreastDurationSecond: entry.leftBreastDurationSecond ?? 0,
        rightBreastDurationSecond: entry.rightBreastDurationSecond ?? 0,
      }
    : {
        ...entry,
        type,
        date,
        bottleMilliliter: entry.bottleMilliliter ?? 0,
        motherMilk: !!entry.motherMilk,
      }
}

/** The list is a child's feeds, newest first, as far back as a screen has asked for. */
export const {
  useEntityList: useChildFeedList,
  useCreateEntity: useCreateFeed,
  useEditEntity: useEditFeed,
  useDeleteEntity: useDeleteFeed,
  addEntityToCache: addFeedToCache,
  deleteEntityFromCache: deleteFeedFromCache,
  between: feedsBetween,
  readEntries: readFeeds,
} = createChildRecords<ChildFeedEntry, ChildFeed, FeedDraft>({
  queryKeys: createQueryKeys("childFeed"),
  baseUrl: "/apifo/child-feeding",
  paginationKey: "date",
  toolsField: "childFeeding",
  formatOutput: formatChildFeed,
})

/** The bottle that the next one starts from. */
export const getLastBabyBottle = (list: readonly ChildFeed[]) =>
  list.find((feed): feed is Bottle => feed.type === "BOTTLE" && feed.bottleMilliliter > 0)
