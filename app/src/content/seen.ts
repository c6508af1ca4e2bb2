import { useCallback } from "react"

import { useViewedContent } from "@/api/content/viewedContent"
import type { ViewedContent } from "@/api/content/viewedRecords"
import { type ContentType, viewedGroupFromContentType } from "@/domain/contentKinds"

interface Item {
  type: ContentType
  id: number
}

/** A masterclass is seen once it was heard to its end; folders never are. */
export const checkIsSeen = ({ type, id }: Item, trackers?: ViewedContent) => {
  const group = viewedGroupFromContentType[type]
  if (!group || !trackers) return false
  if (group === "masterclasses") return trackers.masterclasses?.[id]?.completed === true
  return trackers[group]?.[id] === true
}

/** Tests many items; `enabled` says whether the views may be loaded for it. */
export const useCheckIsSeen = (enabled = true) => {
  const { data } = useViewedContent({ enabled })
  return useCallback((item: Item) => checkIsSeen(item, data), [data])
}

export const useIsSeen = (item: Item, enabled = true) => useCheckIsSeen(enabled)(item)
