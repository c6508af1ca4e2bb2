/*
 * Registers the feeding screens and the feeding tool as a side effect of being imported, so it has
 * to be loaded before either is looked up. Screens, cards and the calendar are handed over as
 * functions that import their code when called, which keeps this module light. FEED_TOOL is also
 * exported, as the card and the tracker refer to it.
 */
import type { Bottle, Breastfeed } from "@/api/childFeeding"
import { isBaby } from "@/domain/user"
import { inTools } from "@/navigation/destinations"
import { late } from "@/navigation/late"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"
import { selectHasCurrentBreastfeed } from "@/store/slices/breastfeedTimers"
import type { AddMealParams } from "./navigation"

/**
 * Merges the parameters of these screens into the shared type. It exists for the type checker
 * alone and has to be kept in step with what openAddMeal and goToEditFeedMeasure pass.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.ADD_MEAL_SCREEN]: AddMealParams
    [JOURNALING_STACK.EDIT_BABY_BOTTLE_SCREEN]: { measure: Bottle }
    [JOURNALING_STACK.EDIT_BREASTFEED_SCREEN]: { measure: Breastfeed }
  }
}

registerScreens({
  [JOURNALING_STACK.CHILD_FEED_SCREEN]: () => import("./ChildFeedScreen"),
  [JOURNALING_STACK.CHILD_FEED_HISTORY_SCREEN]: () => import("./ChildFeedHistoryScreen"),
  [JOURNALING_STACK.CHILD_FEED_REDIRECTION_SCREEN]: () => import("./ChildFeedRedirectionScreen"),
  [JOURNALING_STACK.ADD_MEAL_SCREEN]: () => import("./AddMealScreen"),
  [JOURNALING_STACK.EDIT_BABY_BOTTLE_SCREEN]: () => import("./EditBabyBottleScreen"),
  [JOURNALING_STACK.EDIT_BREASTFEED_SCREEN]: () => import("./EditBreastfeedScreen"),
})

export const FEED_TOOL: Tool = {
  id: "child-feed",
  screen: JOURNALING_STACK.CHILD_FEED_SCREEN,
  linkNames: ["childFeed"],
  tab: "children",
  place: 1,
  pictogram: "BabyBottle",
  name: "TOOLS.HOME.WIDGETS.MEAL.TITLE",
  description: "TOOLS.HOME.WIDGETS.MEAL.DESCRIPTION",
  needs: { member: "child", text: "FEED", next: "tool" },
  // Gives undefined rather than an empty list while there is no childFeeding.
  getDates: ({ childFeeding }) => childFeeding?.map(({ date }) => date),
  daysInUse: 14,
  editorNames: ["feeding"],
  onboardingSteps: {
    featureToolsFeed: async () =>
      (await import("./AddMealScreenOnboarding")).AddMealScreenOnboarding,
  },
  shortcuts: {
    child: {
      place: 1,
      list: [
        {
          isOffered: isBaby,
          getForm: selectedChild =>
            inTools(JOURNALING_STACK.CHILD_FEED_REDIRECTION_SCREEN, { selectedChild }),
        },
      ],
    },
  },
  journal: {
    place: 1,
    homeCards: [
      {
        id: "feed",
        Card: late(async () => (await import("./FeedHomeCard")).default),
        isRunning: selectHasCurrentBreastfeed,
      },
    ],
  },
  parts: {
    // Both modules import FEED_TOOL from here, so a static import would create a cycle in which it
    // could be read before it is set.
    card: async () => (await import("./feedTool")).feedCard,
    calendar: async () => (await import("./feedTracker")).feedDays,
  },
}

registerTool(FEED_TOOL)
