import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.TODO_SCREEN]: () => import("./TodoScreen"),
  [JOURNALING_STACK.NEW_TASK_SCREEN]: () => import("./NewTaskScreen"),
  [JOURNALING_STACK.TODO_SUGGESTION_DETAIL_SCREEN]: () => import("./SuggestionDetailScreen"),
  [JOURNALING_STACK.MANAGE_TODO_LISTS_SCREEN]: () => import("./ManageListsScreen"),
})

registerTool("misc-todo-list", () => import("./todoTool"))
