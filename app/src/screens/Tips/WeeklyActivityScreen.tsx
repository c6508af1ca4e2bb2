/*
 * Shows the single activity named by the route parameters. A tip that came along with the
 * navigation fills the page until the fetched detail takes its place.
 */
import { useTranslation } from "react-i18next"

import { useWeeklyTipDetail } from "@/api/content/weeklyTips"
import { LoadedText } from "@/content/reading/LoadedText"
import { ReadingPage } from "@/content/reading/ReadingPage"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { WeeklyTipVoice } from "./TipVoice"
import { useTrackWeeklyTip } from "./useTrackTips"
import { WeeklyActivityContent } from "./WeeklyActivityContent"

/** One activity, opened by itself. */
const WeeklyActivityScreen = () => {
  const { t } = useTranslation()
  const { tipId, tip: known } = useScreenParams(HOME_STACK.WEEKLY_ACTIVITIES_SCREEN)
  const query = useWeeklyTipDetail(tipId ?? known?.id)
  // Tracks the fetched detail, not the known tip. The tracker runs again for each new object, so
  // passing both in turn would log two views.
  useTrackWeeklyTip(query.data)
  // Only `data` is replaced; the loading and error fields remain those of the query.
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
