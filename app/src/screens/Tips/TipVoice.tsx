import { logListenToContent } from "@/analytics/contentEvents"
import { TextToSpeechButton } from "@/content/reading/TextToSpeechButton"

import { type DailyTipDetail, describeWeeklyTip, type WeeklyTipDetail } from "./tips"

/** Reads a tip aloud. */
export const DailyTipVoice = ({ tip }: { tip?: DailyTipDetail | null }) =>
  tip?.content ? (
    <TextToSpeechButton
      content={tip.content}
      onPress={() =>
        void logListenToContent({
          content_type: "dailyTip",
          item_id: tip.id,
          week_number: tip.weekNumber,
        })
      }
    />
  ) : null

export const WeeklyTipVoice = ({ tip }: { tip?: WeeklyTipDetail | null }) => {
  if (!tip?.content) return null
  const { id, category, weekNumber } = describeWeeklyTip(tip)
  return (
    <TextToSpeechButton
      content={tip.content}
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
