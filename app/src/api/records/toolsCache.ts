import type { QueryClient } from "@tanstack/react-query"

import type { ApiResponse } from "../http/http"
import type { RecordId } from "./datedPages"
import { updateCached } from "./measureLists"

export const TOOLS_QUERY_KEY = { home: ["tools/home"] }

type Lists = Record<string, unknown>

interface ToolsAnswer {
  /** By the child's id. */
  children: Record<string, Lists>
  family: Lists
}

interface ToolsList {
  /** The name of the list in the answer. */
  field: string
  /** Whose list it is, where each child has one. Without it all are changed. */
  childId?: RecordId
}

/** Brings a change of a list into what the tools tab shows, so that its card follows at once. */
export const updateToolsList = <Entry>(
  client: QueryClient,
  { field, childId }: ToolsList,
  change: (list: Entry[]) => Entry[],
) => {
  const update = (lists: Lists) =>
    field in lists ? { ...lists, [field]: change(lists[field] as Entry[]) } : lists
  return updateCached<ApiResponse<ToolsAnswer>>(client, TOOLS_QUERY_KEY.home, answer => ({
    ...answer,
    data: {
      children: Object.fromEntries(
        Object.entries(answer.data.children).map(([id, lists]) => [
          id,
          childId === undefined || id === String(childId) ? update(lists) : lists,
        ]),
      ),
      family: update(answer.data.family),
    },
  }))
}
