/*
 * Describes feeds to the shared tracker code: where the list comes from, when a feed took place,
 * how it is marked and which screens open for it. feedDays combines that description with
 * feedsBetween into the day source that the tool registration loads.
 */
import {
  type Bottle,
  type Breastfeed,
  type ChildFeed,
  feedsBetween,
  useChildFeedList,
} from "@/api/childFeeding"
import { colorTokens } from "@/design/tokens"
import { round } from "@/domain/numbers"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createDaySource } from "@/trackers/daySource"
import type { EntryMark } from "@/trackers/home/calendarMarks"
import type { Tracker } from "@/trackers/tracker"

import { COLOR_CONFIG } from "./colors"
import { getDurationSeconds } from "./feedTotals"
import { HistoryCard } from "./HistoryCard"
import { goToEditFeedMeasure } from "./navigation"
import { FEED_TOOL } from "./register"

const FIVE_MINUTES = 300_000

const getBreastfeedMark = (feed: Breastfeed): EntryMark => {
  // Rounded to 5 minutes, like the start, before the end is computed from both.
  const start = round(feed.date, FIVE_MINUTES)
  // A feed of 7 minutes at 10:02 starts at 10:00, and its 420,000 ms round to 300,000, so it ends
  // at 10:05.
  return {
    start,
    end: start + round(getDurationSeconds(feed) * 1000, FIVE_MINUTES),
    color: COLOR_CONFIG.BREASTFEED,
    commentIconColor: colorTokens.content.primaryInverse,
  }
}

/**
 * A bottle is a moment without an end, and its start isn't rounded. The colour tells breast milk
 * from other milk, matching the legend below.
 */
const getBottleMark = ({ date, motherMilk }: Bottle): EntryMark => ({
  start: date,
  color: motherMilk ? COLOR_CONFIG.BABY_BOTTLE_BREAST_MILK : COLOR_CONFIG.BABY_BOTTLE,
})

export const feedTracker: Tracker<ChildFeed> = {
  texts: "JOURNALING.FEED",
  tool: FEED_TOOL,
  useList: useChildFeedList,
  getTime: ({ date }) => date,
  getMark: feed => (feed.type === "BREAST" ? getBreastfeedMark(feed) : getBottleMark(feed)),
  legend: {
    BABY_BOTTLES: COLOR_CONFIG.BABY_BOTTLE,
    BREASTFEED: COLOR_CONFIG.BREASTFEED,
    BABY_BOTTLES_BREAST_MILK: COLOR_CONFIG.BABY_BOTTLE_BREAST_MILK,
  },
  HistoryCard,
  openEntry: goToEditFeedMeasure,
  historyScreen: JOURNALING_STACK.CHILD_FEED_HISTORY_SCREEN,
}

export const feedDays = createDaySource({ between: feedsBetween, tracker: feedTracker })
