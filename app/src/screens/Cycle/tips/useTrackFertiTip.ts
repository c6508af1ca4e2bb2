import { useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"

import { logViewFertiTip } from "@/analytics/contentEvents"
import type { FertiTip } from "@/api/content/fertiTips"
import { markViewed, viewedContent } from "@/api/content/viewedContent"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import { useSelectAppUserId } from "@/store/slices/user"

export const describeTip = ({ id, cycleNumber, cyclePosition }: FertiTip) => ({
  item_id: id,
  cycle_number: cycleNumber,
  cycle_position: cyclePosition,
})

/** Marks a tip as read each time it comes into view; only then the view is logged. */
export const useTrackFertiTip = (tip: FertiTip | undefined, offset?: number) => {
  const client = useQueryClient()
  const appUserId = useSelectAppUserId() ?? 0
  const { mutate } = useMutationCall({
    mutationFn: (read: FertiTip, { token }) =>
      viewedContent.fertiTips.add({ ferti_tip: read.id, appUserId, token }),
    onSuccess: (_answer, read) => {
      markViewed(client, "fertiTips", read.id)
      void logViewFertiTip({ ...describeTip(read), offset })
    },
    // Nobody asked for it.
    meta: { failureMessage: false },
  })
  useEffect(() => {
    if (tip) mutate(tip)
  }, [tip, mutate])
}
