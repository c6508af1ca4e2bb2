import { useTranslation } from "react-i18next"

import type { DocumentId } from "@/api/content/contentDetails"
import { useWeeklyTipDetail } from "@/api/content/weeklyTips"
import { ReadingPage } from "@/content/reading/ReadingPage"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoadedTip } from "./TipPage"
import { WeeklyTipVoice } from "./TipVoice"
import type { WeeklyTipDetail } from "./tips"
import { useTrackWeeklyTip } from "./useTrackTips"
import { WeeklyActivityContent } from "./WeeklyActivityContent"

/** One activity, opened by itself. */
const WeeklyActivityScreen = () => {
  const { t } = useTranslation()
  const { tipId, tip: known } = useScreenParams<{ tipId: DocumentId; tip: WeeklyTipDetail }>()
  const query = useWeeklyTipDetail(tipId ?? known?.id)
  useTrackWeeklyTip(query.data)
  const reading = { ...query, data: query.data ?? known }
  return (
    <ReadingPage title={t("COMMON.WEEKLY_TIP")} voice={<WeeklyTipVoice tip={reading.data} />}>
      <LoadedTip reading={reading}>
        {activity => <WeeklyActivityContent activity={activity} />}
      </LoadedTip>
    </ReadingPage>
  )
}

export default WeeklyActivityScreen
