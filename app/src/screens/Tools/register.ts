/*
 * Registers the tools' screens and their row on import, without loading the screens themselves:
 * each is fetched by its own loader. The two home routes share one, which resolves once both the
 * screen and the tool cards are there.
 */
import { lazy } from "react"

import { registerToolRow } from "@/content/features/registry"
import { JOURNALING_STACK, TAB_NAMES } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { ToolTab } from "@/navigation/toolRegistry"
import { loadToolParts } from "@/navigation/toolRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [TAB_NAMES.JOURNALING]: { defaultTab: ToolTab }
    [JOURNALING_STACK.JOURNALING_SCREEN]: { defaultTab: ToolTab }
    [JOURNALING_STACK.TOOL_ONBOARDING]: { tool: string; slug: string }
  }
}

/** The tab draws all its tools at once. */
const loadHome = async () => {
  const [screen] = await Promise.all([import("./HomeToolsScreen"), loadToolParts("card")])
  return screen
}

registerScreens({
  [TAB_NAMES.JOURNALING]: loadHome,
  [JOURNALING_STACK.JOURNALING_SCREEN]: loadHome,
  [JOURNALING_STACK.JOURNALING_ALL_TOOLS_SCREEN]: () => import("./AllToolsScreen"),
  [JOURNALING_STACK.TOOL_ONBOARDING]: () => import("./ToolOnboardingScreen"),
})

// React's `lazy` wants a module with a default export, so the named `ToolRow` is wrapped in one.
registerToolRow(lazy(async () => ({ default: (await import("./ToolRow")).ToolRow })))
