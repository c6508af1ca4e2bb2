import { useCallback } from "react"

import type { Bottle, ChildFeed } from "@/api/childFeeding"
import { navigate, replace } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

export interface AddMealParams {
  childId: number
  /** The new bottle starts with its volume and milk. */
  lastMeasure?: Bottle
  /** The tab that is shown first. */
  latestMeasure?: ChildFeed["type"]
  /** When the feed took place, in ms since 1970. */
  date?: number
  /** Leads from the save to the child's journal, not back. */
  goBackToHomeTool?: boolean
}

const MOVES = { navigate, replace }

export const useAddMealRedirection = ({
  method = "navigate",
}: {
  method?: keyof typeof MOVES
} = {}) =>
  useCallback(
    (params: AddMealParams) =>
      MOVES[method](NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, {
        screen: JOURNALING_STACK.ADD_MEAL_SCREEN,
        params,
      }),
    [method],
  )

export const goToEditFeedMeasure = (measure: ChildFeed) =>
  navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, {
    screen:
      measure.type === "BREAST"
        ? JOURNALING_STACK.EDIT_BREASTFEED_SCREEN
        : JOURNALING_STACK.EDIT_BABY_BOTTLE_SCREEN,
    params: { measure },
  })
