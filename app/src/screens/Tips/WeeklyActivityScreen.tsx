import { useTranslation } from "react-i18next"

import type { DocumentId } from "@/api/content/contentDetails"
import { useWeeklyTipDetail } from "@/api/content/weeklyTips"
import { LoadedText } from "@/content/reading/LoadedText"
import { ReadingPage } from "@/content/reading/ReadingPage"
import { useScreenParams } from "@/navigation/useScreenParams"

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
    <ReadingPage
      title={t("COMMON.WEEKLY_TIP")}
      voice={reading.data && <WeeklyTipVoice tip={reading.data} />}
    >
      <LoadedText reading={reading}>
        {activity => <WeeklyActivityContent activity={activity} />}
      </LoadedText>
    </ReadingPage>
  )
}

export default WeeklyActivityScreen
