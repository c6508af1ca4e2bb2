/*
 * Gives daily and weekly tips the same pair of buttons, one to share and one to keep as a
 * favourite. TipActions builds the message and the buttons; the two exported wrappers add the
 * content type, the text's key and the event to log. The way of sharing comes back through
 * onShared.
 */
import { useTranslation } from "react-i18next"

import { logShareDailyTip, logShareWeeklyTip } from "@/analytics/contentEvents"
import { FavoriteButton } from "@/content/FavoriteButton"
import { ShareButton } from "@/content/reading/ShareButton"
import { Stack } from "@/design/Stack"
import { ContentType } from "@/domain/contentKinds"
import { dynamicLinksOrigin } from "@/navigation/deepLinks"
import type { ShareAnswer } from "@/platform/device/shareSheet"

import { type DailyTipDetail, describeWeeklyTip, type WeeklyTipDetail } from "./tips"

interface TipActionsProps {
  type: ContentType
  tip: { id: number; title: string }
  /** The key of the text that is shared with the tip. */
  shareText: string
  onShared: (method: ShareAnswer) => void
}

const TipActions = ({ type, tip, shareText, onShared }: TipActionsProps) => {
  const { t } = useTranslation()
  // The text behind the key needs places for title and link. The link is the same for every tip
  // and doesn't lead to this one.
  const message = t(shareText, { title: tip.title, link: dynamicLinksOrigin })
  return (
    <Stack.Row gap={8}>
      <ShareButton options={{ message }} onShared={onShared} />
      <FavoriteButton type={type} contentId={tip.id} />
    </Stack.Row>
  )
}

/**
 * The double negation logs a missing pregnancy flag as false.
 */
export const DailyTipActions = ({ tip }: { tip: DailyTipDetail }) => (
  <TipActions
    type={ContentType.dailyTip}
    tip={tip}
    shareText="HOME.DAILY_TIPS.SHARE"
    onShared={method =>
      void logShareDailyTip({
        tip_id: tip.id,
        method,
        week_number: tip.weekNumber,
        pregnancy: !!tip.pregnancy,
      })
    }
  />
)

/**
 * The method stands after the spread, so it would win over a field of that name.
 */
export const WeeklyTipActions = ({ tip }: { tip: WeeklyTipDetail }) => (
  <TipActions
    type={ContentType.weeklyTip}
    tip={tip}
    shareText="WEEKLY_ACTIVITIES.SHARE"
    onShared={method => void logShareWeeklyTip({ ...describeWeeklyTip(tip), method })}
  />
)
