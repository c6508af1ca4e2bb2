/*
 * Logs the opening without waiting for it, then opens the detail screen with the whole list as its
 * parameter, so that the screen can show it without a request.
 */
import { logOpenSuggestedTodo } from "@/analytics/trackerEvents"
import type { TodoListSuggestion } from "@/api/todoSuggestions"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

export interface SuggestionParams {
  todoListSuggestion: TodoListSuggestion
}

export const openSuggestion = (todoListSuggestion: TodoListSuggestion) => {
  void logOpenSuggestedTodo()
  const params: SuggestionParams = { todoListSuggestion }
  openTool(JOURNALING_STACK.TODO_SUGGESTION_DETAIL_SCREEN, params)
}
