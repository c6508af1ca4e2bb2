/*
 * Registers the diaper screens and the diaper tool as a side effect of being imported. The
 * screens, the cards and the calendar source sit behind `import()`, so their modules are loaded
 * when first asked for and not at registration.
 */
import type { DiaperEntry } from "@/api/diapers"
import { isBaby } from "@/domain/user"
import { inTools } from "@/navigation/destinations"
import { late } from "@/navigation/late"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"
import type { AddEntryParams } from "@/trackers/entry/createAddScreen"

/**
 * Declaration merging adds the params of these two screens to the shared route types.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.ADD_DIAPER_SCREEN]: AddEntryParams & { date: number }
    /**
     * The edit screen gets the whole entry and not just its id.
     */
    [JOURNALING_STACK.EDIT_DIAPER_SCREEN]: { measure: DiaperEntry }
  }
}

registerScreens({
  [JOURNALING_STACK.DIAPER_SCREEN]: () => import("./DiaperScreen"),
  [JOURNALING_STACK.DIAPER_HISTORY_SCREEN]: () => import("./HistoryDiaperScreen"),
  [JOURNALING_STACK.ADD_DIAPER_SCREEN]: () => import("./AddDiaperScreen"),
  [JOURNALING_STACK.EDIT_DIAPER_SCREEN]: () => import("./EditDiaperScreen"),
})

export const DIAPER_TOOL: Tool = {
  id: "child-diaper",
  screen: JOURNALING_STACK.DIAPER_SCREEN,
  linkNames: ["diaper"],
  tab: "children",
  place: 3,
  pictogram: "Diaper",
  name: "TOOLS.HOME.WIDGETS.DIAPER.TITLE",
  description: "TOOLS.HOME.WIDGETS.DIAPER.DESCRIPTION",
  needs: { member: "child", text: "DIAPER", next: "tool" },
  // Gives `undefined` and not an empty array when the list is missing, which keeps "no list"
  // distinct from "no diapers".
  getDates: ({ diaperTracker }) => diaperTracker?.map(({ date }) => date),
  daysInUse: 14,
  editorNames: ["diapers"],
  onboardingSteps: {
    featureToolsDiaper: async () =>
      (await import("./AddDiaperScreenOnboarding")).AddDiaperScreenOnboarding,
  },
  shortcuts: {
    child: {
      place: 3,
      list: [
        {
          isOffered: isBaby,
          getForm: ({ id }) => inTools(JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId: id }),
        },
      ],
    },
  },
  journal: {
    place: 3,
    homeCards: [
      { id: "diaper", Card: late(async () => (await import("./DiaperHomeCard")).default) },
    ],
  },
  parts: {
    // Both this module and the calendar's import `DIAPER_TOOL` from here, so importing them
    // statically would create a cycle.
    card: async () => (await import("./diaperTool")).diaperCard,
    calendar: async () => (await import("./diaperTracker")).diaperDays,
  },
}

registerTool(DIAPER_TOOL)
