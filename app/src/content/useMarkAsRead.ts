/*
 * Sends the id of a read item to the service under the current user and then updates the cached
 * views. The cache is marked and onRecorded called only after the service has accepted the record,
 * in that order. When the request fails neither happens.
 */
import { useQueryClient } from "@tanstack/react-query"

import { markViewed, viewedContent } from "@/api/content/viewedContent"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import type { ViewedGroup } from "@/domain/contentKinds"
import { useSelectAppUserId } from "@/store/slices/user"

interface Viewer {
  appUserId: number
  token?: string
}

/**
 * Each call names the id differently, which is why the keys are spelled out. With satisfies the
 * exact keys are kept, so useMarkAsRead accepts these five groups and refuses masterclasses at
 * compile time.
 */
const RECORDERS = {
  posts: (article, viewer) => viewedContent.post.add({ article, ...viewer }),
  guides: (guide, viewer) => viewedContent.guide.add({ guide, ...viewer }),
  dailyTips: (daily_tip, viewer) => viewedContent.dailyTips.add({ daily_tip, ...viewer }),
  weeklyTips: (weekly_tip, viewer) => viewedContent.weeklyTips.add({ weekly_tip, ...viewer }),
  fertiTips: (ferti_tip, viewer) => viewedContent.fertiTips.add({ ferti_tip, ...viewer }),
} satisfies Partial<Record<ViewedGroup, (id: number, viewer: Viewer) => Promise<unknown>>>

/** Returns a function that tells the service what was read, and shows it as read everywhere. */
export const useMarkAsRead = <Item extends { id: number }>(
  group: keyof typeof RECORDERS,
  onRecorded?: (item: Item) => void,
) => {
  const client = useQueryClient()
  const appUserId = useSelectAppUserId() ?? 0
  const { mutate } = useMutationCall({
    mutationFn: ({ id }: Item, { token }) => RECORDERS[group](id, { appUserId, token }),
    onSuccess: (_answer, item) => {
      markViewed(client, group, item.id)
      onRecorded?.(item)
    },
    // Sent in the background: the user isn't told of a failure.
    meta: { failureMessage: false },
  })
  return mutate
}
