/*
 * Takes effect on import: it ties the to-do routes to their screens and registers the to-do tool.
 * Screens and card sit behind dynamic imports, so importing this module does not load their code.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"
import type { SuggestionParams } from "./openSuggestion"

/**
 * Types only, with no effect at run time: it lets the detail route's parameters be checked as
 * SuggestionParams.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.TODO_SUGGESTION_DETAIL_SCREEN]: SuggestionParams
  }
}

registerScreens({
  [JOURNALING_STACK.TODO_SCREEN]: () => import("./TodoScreen"),
  [JOURNALING_STACK.NEW_TASK_SCREEN]: () => import("./NewTaskScreen"),
  [JOURNALING_STACK.TODO_SUGGESTION_DETAIL_SCREEN]: () => import("./SuggestionDetailScreen"),
  [JOURNALING_STACK.MANAGE_TODO_LISTS_SCREEN]: () => import("./ManageListsScreen"),
})

export const TODO_TOOL: Tool = {
  id: "misc-todo-list",
  screen: JOURNALING_STACK.TODO_SCREEN,
  linkNames: ["todo"],
  tab: "daily",
  place: 1,
  pictogram: "ListChecked",
  name: "TOOLS.HOME.WIDGETS.TODO.TITLE",
  description: "TOOLS.HOME.WIDGETS.TODO.DESCRIPTION",
  editorNames: ["todo"],
  parts: { card: async () => (await import("./todoTool")).todoCard },
}

registerTool(TODO_TOOL)
