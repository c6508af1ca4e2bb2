/*
 * Puts a coloured band with the title, source, actions and type of an activity above the shared
 * tip body and a banner. It takes the activity as a prop, so the history and the single screen
 * both use it.
 */
import { useTranslation } from "react-i18next"

import { IrraBanner } from "@/content/reading/IrraBanner"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"

import { WeeklyTipActions } from "./TipActions"
import { TipBand } from "./TipBand"
import { TipText } from "./TipText"
import type { WeeklyTipDetail } from "./tips"

/** An idea for something to do together. */
export const WeeklyActivityContent = ({ activity }: { activity: WeeklyTipDetail }) => {
  const { t } = useTranslation()
  // If `updatedAt` is undefined the current time stands in, so the body shows today's date.
  const { title, source, weeklyTipType, updatedAt = Date.now() } = activity
  return (
    <Stack accentScope="mandarin">
      <TipBand
        title={title}
        source={source && t("WEEKLY_ACTIVITIES.HISTORY.SOURCE", { author: source })}
        color="accentSecondary"
      >
        <WeeklyTipActions tip={activity} />
        {weeklyTipType?.label ? <Tag label={weeklyTipType.label} /> : null}
      </TipBand>
      <TipText tip={activity} updatedAt={updatedAt} />
      <IrraBanner style={{ margin: 16 }} />
    </Stack>
  )
}
