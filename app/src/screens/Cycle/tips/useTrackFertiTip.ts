import { useEffect } from "react"

import { logViewFertiTip } from "@/analytics/contentEvents"
import type { FertiTip } from "@/api/content/fertiTips"
import { useMarkAsRead } from "@/content/useMarkAsRead"

export const describeTip = ({ id, cycleNumber, cyclePosition }: FertiTip) => ({
  item_id: id,
  cycle_number: cycleNumber,
  cycle_position: cyclePosition,
})

/** Marks a tip as read each time it comes into view; only then the view is logged. */
export const useTrackFertiTip = (tip: FertiTip | undefined, offset?: number) => {
  const markAsRead = useMarkAsRead<FertiTip>(
    "fertiTips",
    read => void logViewFertiTip({ ...describeTip(read), offset }),
  )
  useEffect(() => {
    if (tip) markAsRead(tip)
  }, [tip, markAsRead])
}
