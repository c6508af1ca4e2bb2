/*
 * Wraps `ItemVoice` for the two kinds of tip, so that a press is logged with the fields of that
 * kind. The log calls are not awaited.
 */
import { logListenToContent } from "@/analytics/contentEvents"
import { ItemVoice } from "@/content/reading/ItemVoice"

import { type DailyTipDetail, describeWeeklyTip, type WeeklyTipDetail } from "./tips"

export const DailyTipVoice = ({ tip }: { tip: DailyTipDetail }) => (
  <ItemVoice
    item={tip}
    onPress={() =>
      void logListenToContent({
        content_type: "dailyTip",
        item_id: tip.id,
        week_number: tip.weekNumber,
      })
    }
  />
)

export const WeeklyTipVoice = ({ tip }: { tip: WeeklyTipDetail }) => {
  // The view tracking of weekly tips takes its fields from this helper too, so both events report
  // the same category.
  const { id, category, weekNumber } = describeWeeklyTip(tip)
  return (
    <ItemVoice
      item={tip}
      onPress={() =>
        void logListenToContent({
          content_type: "WeeklyTip",
          item_id: id,
          item_category: category,
          week_number: weekNumber,
        })
      }
    />
  )
}
