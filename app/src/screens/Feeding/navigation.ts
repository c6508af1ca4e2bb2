import { type Bottle, type ChildFeed, getLastBabyBottle } from "@/api/childFeeding"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { AddEntryParams } from "@/trackers/entry/createAddScreen"
import { openTool } from "@/trackers/openTool"

export interface AddMealParams extends AddEntryParams {
  childId: number
  /** The bottle whose volume and milk a new one starts with. */
  lastMeasure?: Bottle
  /** Decides which tab is shown first. */
  latestMeasure?: ChildFeed["type"]
  /** When the feed took place, in ms since 1970. */
  date?: number
}

/** The newest feed that isn't in the future. */
export const getLastFeed = (feeds: readonly ChildFeed[]) =>
  feeds.find(({ date }) => date < Date.now())

/** Opens the screen that adds a feed, prepared from the child's latest ones. */
export const openAddMeal = (
  child: Kid,
  feeds: readonly ChildFeed[],
  wanted?: Partial<AddMealParams>,
) => {
  const params: AddMealParams = {
    childId: child.id,
    lastMeasure: getLastBabyBottle(feeds),
    latestMeasure: getLastFeed(feeds)?.type,
    ...wanted,
  }
  openTool(JOURNALING_STACK.ADD_MEAL_SCREEN, params)
}

export const goToEditFeedMeasure = (measure: ChildFeed) =>
  measure.type === "BREAST"
    ? openTool(JOURNALING_STACK.EDIT_BREASTFEED_SCREEN, { measure })
    : openTool(JOURNALING_STACK.EDIT_BABY_BOTTLE_SCREEN, { measure })
