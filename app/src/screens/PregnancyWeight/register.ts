/*
 * Makes the weight screens and the weight tool known to the app as a side effect of being
 * imported. Screens and card sit behind dynamic imports, so their code isn't loaded along with
 * this module. That also matters for weightTool.tsx, which imports WEIGHT_TOOL from here: a static
 * import in the other direction would close a cycle.
 */
import { inTools } from "@/navigation/destinations"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"
import type { EditWeightParams } from "./EditWeightScreen"
import type { WeightParams } from "./navigation"

/**
 * Adds the parameters of the three form screens to the shared route types; the screens without
 * parameters have no entry.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.ADD_START_WEIGHT_SCREEN]: WeightParams
    [JOURNALING_STACK.ADD_WEIGHT_SCREEN]: WeightParams
    [JOURNALING_STACK.EDIT_WEIGHT_SCREEN]: EditWeightParams
  }
}

registerScreens({
  [JOURNALING_STACK.MY_WEIGHT_SCREEN]: () => import("./MyWeightScreen"),
  [JOURNALING_STACK.MY_WEIGHT_HISTORY_SCREEN]: () => import("./MyWeightHistoryScreen"),
  [JOURNALING_STACK.MY_WEIGHT_REDIRECTION_SCREEN]: () => import("./MyWeightRedirectionScreen"),
  // Both adding routes load the same component, so only the route tells an initial weight from a
  // later one.
  [JOURNALING_STACK.ADD_START_WEIGHT_SCREEN]: () => import("./AddWeightScreen"),
  [JOURNALING_STACK.ADD_WEIGHT_SCREEN]: () => import("./AddWeightScreen"),
  [JOURNALING_STACK.EDIT_WEIGHT_SCREEN]: () => import("./EditWeightScreen"),
})

export const WEIGHT_TOOL: Tool = {
  id: "user-weight",
  screen: JOURNALING_STACK.MY_WEIGHT_SCREEN,
  linkNames: ["myWeight"],
  tab: "health",
  place: 5,
  pictogram: "Graph",
  name: "TOOLS.HOME.WIDGETS.MY_WEIGHT.TITLE",
  description: "TOOLS.HOME.WIDGETS.MY_WEIGHT.DESCRIPTION",
  afterLoss: "hidden",
  needs: { member: "pregnancy", text: "MY_WEIGHT", next: "tool" },
  // Without a list the result is undefined, which stays distinct from the empty array of a list
  // without entries.
  getDates: ({ appUserWeight }) => appUserWeight?.map(({ date }) => date),
  daysInUse: 180,
  editorNames: ["adult-weight"],
  shortcuts: {
    pregnancy: {
      place: 2,
      list: [{ getForm: () => inTools(JOURNALING_STACK.MY_WEIGHT_REDIRECTION_SCREEN) }],
    },
  },
  parts: { card: async () => (await import("./weightTool")).weightCard },
}

registerTool(WEIGHT_TOOL)
