import type { Breastfeed, ChildFeed } from "@/api/childFeeding"

export const getDurationSeconds = (feed: Breastfeed) =>
  feed.leftBreastDurationSecond + feed.rightBreastDurationSecond

export interface FeedDayTotals {
  babyArtificialMilkBottleCount: number
  babyMotherMilkBottleCount: number
  babyBottleQuantityMl: number
  breastfeedCount: number
  breastfeedTimeSeconds: number
}

const addFeed = (totals: FeedDayTotals, feed: ChildFeed) => {
  if (feed.type === "BREAST") {
    totals.breastfeedCount += 1
    totals.breastfeedTimeSeconds += getDurationSeconds(feed)
  } else {
    totals.babyBottleQuantityMl += feed.bottleMilliliter
    if (feed.motherMilk) totals.babyMotherMilkBottleCount += 1
    else totals.babyArtificialMilkBottleCount += 1
  }
}

const createTotals = (): FeedDayTotals => ({
  babyArtificialMilkBottleCount: 0,
  babyMotherMilkBottleCount: 0,
  babyBottleQuantityMl: 0,
  breastfeedCount: 0,
  breastfeedTimeSeconds: 0,
})

/** Gives what a child drank on a day. */
export const createDayTotals = (feeds: readonly ChildFeed[]) => {
  const byDay = new Map<string, FeedDayTotals>()
  for (const feed of feeds) {
    const totals = byDay.get(feed.day) ?? createTotals()
    addFeed(totals, feed)
    byDay.set(feed.day, totals)
  }
  return (day: string) => byDay.get(day) ?? createTotals()
}
