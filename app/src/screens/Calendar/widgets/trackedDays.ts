/*
 * Collects, for a fixed set of trackers, the days on which a child has entries, as day texts.
 */
import type { ChildTools } from "@/api/homeTools"
import { getDayText } from "@/domain/dates"

/** As the texts name the tools. */
export const TRACKERS = ["MEAL", "SLEEP", "DIAPER", "GROWTH", "FOOD_DIVERSIFICATION"] as const

/** The days on which each tracker has something. */
export type TrackedDays = Partial<Record<(typeof TRACKERS)[number], string[]>>

/**
 * The default turns a missing list into an empty one, also for each of the three growth lists.
 */
const getDays = (entries: readonly { date: string }[] = []) =>
  entries.map(({ date }) => getDayText(date))

/**
 * Days may repeat, as in GROWTH when weight and height were entered on the same day. Without a
 * sleep list SLEEP is undefined, not empty.
 */
export const getTrackedDays = (lists: Partial<ChildTools>): TrackedDays => ({
  MEAL: getDays(lists.childFeeding),
  SLEEP: lists.childSleep?.map(({ start }) => getDayText(start)),
  DIAPER: getDays(lists.diaperTracker),
  GROWTH: [lists.childWeight, lists.childHeight, lists.childCranialPerimeter].flatMap(getDays),
  FOOD_DIVERSIFICATION: getDays(lists.childFoodDiversification),
})
