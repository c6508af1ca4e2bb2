/*
 * Reduces each feed to the numbers it adds to its day, which the card, the summary and the
 * statistics all build on. A breast milk bottle of 90 ml adds 90 to babyBottleQuantityMl and 1 to
 * babyMotherMilkBottleCount.
 */
import type { Breastfeed, ChildFeed } from "@/api/childFeeding"
import { createDayTotals, type DayOf, type WeekOf } from "@/trackers/home/dayTotals"

export const getDurationSeconds = (feed: Breastfeed) =>
  feed.leftBreastDurationSecond + feed.rightBreastDurationSecond

/**
 * FeedDay and FeedStatsWeek take their fields from this object, so a new total starts with an
 * entry here.
 */
const NO_FEED = {
  babyArtificialMilkBottleCount: 0,
  babyMotherMilkBottleCount: 0,
  babyBottleQuantityMl: 0,
  breastfeedCount: 0,
  breastfeedTimeSeconds: 0,
}

export type FeedDay = DayOf<typeof NO_FEED>
export type FeedStatsWeek = WeekOf<typeof NO_FEED>

/** Creates a function that adds up the feeds of a day. */
export const createFeedTotals = (feeds: readonly ChildFeed[]) =>
  createDayTotals(feeds, NO_FEED, feed =>
    feed.type === "BREAST"
      ? { breastfeedCount: 1, breastfeedTimeSeconds: getDurationSeconds(feed) }
      : {
          babyBottleQuantityMl: feed.bottleMilliliter,
          [feed.motherMilk ? "babyMotherMilkBottleCount" : "babyArtificialMilkBottleCount"]: 1,
        },
  )

export const countBottles = (day: FeedDay) =>
  day.babyArtificialMilkBottleCount + day.babyMotherMilkBottleCount
