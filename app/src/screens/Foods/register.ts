/*
 * Importing this module registers the food screens and the tool, so it has to run before either is
 * looked up. Screens and cards are named through dynamic imports and load when their function is
 * called. That also keeps the module free of a static cycle, as foodTool itself imports FOOD_TOOL
 * from here.
 */
import { isBaby } from "@/domain/user"
import { inTools } from "@/navigation/destinations"
import { late } from "@/navigation/late"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"

/**
 * Merges into the shared interface and exists for the type checker only. The childId that openFood
 * also passes isn't declared here.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.FOOD_DIVERSIFICATION_DETAIL_SCREEN]: { foodId: number }
  }
}

// The values are functions, not promises: calling import directly would load all the screens at
// start.
registerScreens({
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN]: () =>
    import("./FoodDiversificationHomeScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_DETAIL_SCREEN]: () =>
    import("./FoodDiversificationDetailScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN]: () =>
    import("./FoodDiversificationToIntroduceScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_ALLERGENS_SCREEN]: () =>
    import("./FoodDiversificationAllergensScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_INTRODUCED_SCREEN]: () =>
    import("./FoodDiversificationIntroducedScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_INFORMATION_SCREEN]: () =>
    import("./FoodDiversificationInformationScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_HISTORY_SCREEN]: () =>
    import("./FoodDiversificationHistoryScreen"),
})

export const FOOD_TOOL: Tool = {
  id: "child-diversification",
  screen: JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN,
  linkNames: ["diversification/home"],
  tab: "children",
  place: 4,
  pictogram: "Food",
  name: "TOOLS.HOME.WIDGETS.FOOD_DIVERSIFICATION.TITLE",
  description: "TOOLS.HOME.WIDGETS.FOOD_DIVERSIFICATION.DESCRIPTION",
  needs: { member: "child", text: "DIVERSIFICATION" },
  // Gives undefined for a missing list but an empty array for an empty one, so the two remain
  // distinguishable.
  getDates: ({ childFoodDiversification }) => childFoodDiversification?.map(({ date }) => date),
  daysInUse: 180,
  editorNames: ["diversification"],
  shortcuts: {
    child: {
      place: 6,
      list: [
        {
          isOffered: isBaby,
          // The shortcut skips the tool's home screen and leads straight to the foods to
          // introduce, with the child's id as childId.
          getForm: ({ id }) =>
            inTools(JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN, { childId: id }),
        },
      ],
    },
  },
  journal: {
    place: 5,
    homeCards: [{ id: "food", Card: late(async () => (await import("./FoodHomeCard")).default) }],
  },
  parts: { card: async () => (await import("./foodTool")).foodCard },
}

registerTool(FOOD_TOOL)
