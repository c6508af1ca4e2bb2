import { lazy } from "react"

import { registerToolRows } from "@/content/features/registry"
import { JOURNALING_STACK, TAB_NAMES } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { ToolId } from "./toolIds"
import { loadTools } from "./toolRegistry"

/** The tab draws all its tools at once. */
const loadHome = async () => {
  const [screen] = await Promise.all([import("./HomeToolsScreen"), loadTools()])
  return screen
}

registerScreens({
  [TAB_NAMES.JOURNALING]: loadHome,
  [JOURNALING_STACK.JOURNALING_SCREEN]: loadHome,
  [JOURNALING_STACK.JOURNALING_ALL_TOOLS_SCREEN]: () => import("./AllToolsScreen"),
  [JOURNALING_STACK.TOOL_ONBOARDING]: () => import("./ToolOnboardingScreen"),
})

/** To which texts can lead. */
const TOOLS_WITH_ROW: ToolId[] = [
  "child-feed",
  "child-sleep",
  "child-diaper",
  "child-diversification",
  "child-growth",
  "child-calendar",
  "user-calendar",
  "user-fertility",
  "user-belly-images",
  "user-contraction",
  "user-weight",
  "misc-todo-list",
]

const row = (id: ToolId) =>
  lazy(async () => ({ default: (await import("./rowWidgets")).unfilteredRowWidgets[id] }))

registerToolRows(Object.fromEntries(TOOLS_WITH_ROW.map(id => [id, row(id)])))
