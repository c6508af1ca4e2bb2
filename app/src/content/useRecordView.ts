import { useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"

import { logViewContent } from "@/analytics/contentEvents"
import type { ContentLogInfo } from "@/api/content/contentCards"
import { markViewed, viewedContent } from "@/api/content/viewedContent"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import { useAppSelector } from "@/store/hooks"
import { useSelectAppUserId } from "@/store/slices/user"

interface Viewer {
  appUserId: number
  token?: string
}

const KINDS = {
  article: {
    contentType: "post",
    group: "posts",
    record: (article: number, viewer: Viewer) => viewedContent.post.add({ article, ...viewer }),
  },
  guide: {
    contentType: "guide",
    group: "guides",
    record: (guide: number, viewer: Viewer) => viewedContent.guide.add({ guide, ...viewer }),
  },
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
  const client = useQueryClient()
  const appUserId = useSelectAppUserId() ?? 0
  const previousRoute = useAppSelector(({ routes }) => routes.previousRoute ?? "")
  const { contentType, group, record } = KINDS[kind]

  const { mutate } = useMutationCall({
    mutationFn: (id: number, { token }) => record(id, { appUserId, token }),
    onSuccess: (_answer, id) => markViewed(client, group, id),
    // Nobody asked for it.
    meta: { failureMessage: false },
  })

  useEffect(() => {
    if (!item) return
    mutate(item.id)
    void logViewContent({
      content_type: contentType,
      item_id: item.id,
      item_slug: item.slug ?? "",
      item_category: item.categories?.[0]?.slug,
      item_agelevel: item.age_levels?.[0]?.name,
      origin_screen: previousRoute + (originInfo && `-${originInfo}`) || "notifications",
    })
  }, [item, originInfo, previousRoute, contentType, mutate])
}
