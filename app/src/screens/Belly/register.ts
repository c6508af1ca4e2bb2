/*
 * Registers the belly screen and its tool as a side effect of being imported, so it must be loaded
 * before either is looked up. The screen and the card sit behind dynamic imports, which keeps
 * their code out of this module's own load.
 */
import { inTools } from "@/navigation/destinations"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.BELLY_SCREEN]: { initialTabIndex: number }
  }
}

registerScreens({ [JOURNALING_STACK.BELLY_SCREEN]: () => import("./MyBellyScreen") })

export const BELLY_TOOL: Tool = {
  id: "user-belly-images",
  screen: JOURNALING_STACK.BELLY_SCREEN,
  // The present month.
  getParams: ({ pregnancy }) => ({ initialTabIndex: pregnancy?.elapsedMonths }),
  linkNames: ["belly"],
  tab: "health",
  place: 3,
  pictogram: "Belly",
  name: "BELLY.NAME",
  description: "BELLY.DESCRIPTION",
  afterLoss: "hidden",
  // Stays undefined while the pictures are missing, which differs from the empty array of a user
  // who has none.
  getDates: ({ bellyImages }) => bellyImages?.map(({ createdAt }) => createdAt),
  daysInUse: 180,
  editorNames: ["belly"],
  shortcuts: {
    pregnancy: {
      place: 3,
      list: [
        {
          getForm: ({ elapsedMonths }) =>
            inTools(JOURNALING_STACK.BELLY_SCREEN, { initialTabIndex: elapsedMonths }),
        },
      ],
    },
  },
  parts: { card: async () => (await import("./bellyTool")).bellyCard },
}

registerTool(BELLY_TOOL)
