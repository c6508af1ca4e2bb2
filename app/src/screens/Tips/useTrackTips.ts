import { useEffect } from "react"

import { logViewDailyTip, logViewWeeklyTip } from "@/analytics/contentEvents"
import { useMarkAsRead } from "@/content/useMarkAsRead"

import { type DailyTipDetail, describeWeeklyTip, type WeeklyTipDetail } from "./tips"

/** Marks a tip as read each time it comes into view. */
export const useDailyTipTrackers = (tip?: DailyTipDetail | null) => {
  const markAsRead = useMarkAsRead("dailyTips")
  useEffect(() => {
    if (!tip) return
    markAsRead(tip)
    const { id, weekNumber, pregnancy } = tip
    void logViewDailyTip({ item_id: id, weekNumber, pregnancy: !!pregnancy })
  }, [tip, markAsRead])
}

/** The same for an activity; `offset` counts the weeks back. */
export const useTrackWeeklyTip = (tip?: WeeklyTipDetail | null, offset?: number) => {
  const markAsRead = useMarkAsRead("weeklyTips")
  useEffect(() => {
    if (!tip) return
    markAsRead(tip)
    void logViewWeeklyTip({ ...describeWeeklyTip(tip), offset })
  }, [tip, offset, markAsRead])
}
