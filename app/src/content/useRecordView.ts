/*
 * Reports an opened article or guide to two places from one effect: to the service through
 * markAsRead and to analytics through logViewContent.
 */
import { useEffect } from "react"

import { logViewContent } from "@/analytics/contentEvents"
import type { ContentLogInfo } from "@/api/content/contentCards"
import { useAppSelector } from "@/store/hooks"

import { useMarkAsRead } from "./useMarkAsRead"

const KINDS = {
  article: { contentType: "post", group: "posts" },
  guide: { contentType: "guide", group: "guides" },
} as const

interface ViewedItem extends ContentLogInfo {
  id: number
  slug?: string
}

/** Marks an item as seen as soon as its reader shows it, and again when the user returns to it. */
export const useRecordView = (
  kind: keyof typeof KINDS,
  item: ViewedItem | undefined,
  originInfo = "",
) => {
  const previousRoute = useAppSelector(({ routes }) => routes.previousRoute ?? "")
  const { contentType, group } = KINDS[kind]
  const markAsRead = useMarkAsRead(group)

  // Items are compared by identity, so the caller must keep the same object between renders, or
  // each render reports a new view. Nothing is sent while the item is undefined.
  useEffect(() => {
    if (!item) return
    markAsRead(item)
    // The origin joins the route and the extra detail: "Home" and "list" give "Home-list". Only
    // when both are empty does it become "notifications".
    void logViewContent({
      content_type: contentType,
      item_id: item.id,
      item_slug: item.slug ?? "",
      item_category: item.categories?.[0]?.slug,
      item_agelevel: item.age_levels?.[0]?.name,
      origin_screen: previousRoute + (originInfo && `-${originInfo}`) || "notifications",
    })
  }, [item, originInfo, previousRoute, contentType, markAsRead])
}
