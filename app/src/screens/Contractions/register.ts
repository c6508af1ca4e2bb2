/*
 * Registers the contraction screens and the tool that leads to them as a side effect of being
 * imported. Screens and card are loaded through dynamic imports, so importing this module doesn't
 * pull them in.
 */
import type { ContractionSession } from "@/domain/contractions"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"

/**
 * Makes the session a typed parameter of the detail screen, as HistoryCard passes it.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.CONTRACTION_DETAIL_SCREEN]: { session: ContractionSession }
  }
}

registerScreens({
  [JOURNALING_STACK.CONTRACTION_SCREEN]: () => import("./ContractionScreen"),
  [JOURNALING_STACK.CONTRACTION_BREATHING_SCREEN]: () => import("./BreathingScreen"),
  [JOURNALING_STACK.CONTRACTION_HISTORY_SCREEN]: () => import("./ContractionHistoryScreen"),
  [JOURNALING_STACK.CONTRACTION_DETAIL_SCREEN]: () => import("./ContractionDetailScreen"),
})

/**
 * contractionTool imports this constant, so its card is loaded lazily to avoid a circular import
 * at startup.
 */
export const CONTRACTION_TOOL: Tool = {
  id: "user-contraction",
  screen: JOURNALING_STACK.CONTRACTION_SCREEN,
  tab: "health",
  place: 4,
  pictogram: "Lightning",
  name: "TOOLS.HOME.WIDGETS.CONTRACTION.TITLE",
  description: "TOOLS.HOME.WIDGETS.CONTRACTION.DESCRIPTION",
  afterLoss: "hidden",
  needs: { member: "pregnancy", text: "CONTRACTION", next: "tool" },
  // Gives one date per session, its start, or undefined while there is no list.
  getDates: ({ contractionsSession }) => contractionsSession?.map(({ date }) => date),
  daysInUse: 14,
  editorNames: ["contractions"],
  parts: { card: async () => (await import("./contractionTool")).contractionCard },
}

registerTool(CONTRACTION_TOOL)
