import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { logSelectFertiTip } from "@/analytics/contentEvents"
import { useFamilyDailyTips } from "@/api/content/dailyTips"
import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { useViewedContent } from "@/api/content/viewedContent"
import { useFamilyWeeklyTips } from "@/api/content/weeklyTips"
import { getReadState, joinReadings } from "@/design/Loaded"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { useRouteName } from "@/navigation/useScreenParams"
import { useLocale } from "@/store/localeHooks"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { CardRow } from "../Home/CardRow"
import { HomeSection, type SectionProps } from "../Home/HomeSection"
import { TipCard } from "./TipCard"
import { getTipItems, type TipItem } from "./tipCards"
import { useReportEmptyDailyTip } from "./useReportEmptyDailyTip"

const GAP = 16
const FULL_WIDTH = DEVICE_CONSTANTS.SCREEN_WIDTH - 2 * GAP
/** Lets the next card show at the edge. */
const WIDTH = FULL_WIDTH - 80

const useTipList = () => {
  const { t } = useTranslation()
  const { locale } = useLocale()
  const today = useRefreshEveryDay()
  const daily = useFamilyDailyTips()
  const weekly = useFamilyWeeklyTips()
  const { data: fertiTip } = useGetCustomFertiTip()
  const { data: seen } = useViewedContent()
  useReportEmptyDailyTip(daily.data)
  const data = useMemo(
    // The tabs of the histories are counted from today.
    () =>
      today && getTipItems({ daily: daily.data, weekly: weekly.data, fertiTip, seen, locale, t }),
    [today, daily.data, weekly.data, fertiTip, seen, locale, t],
  )
  return { data: data || [], isPending: getReadState(joinReadings(daily, weekly)) === "loading" }
}

/** Today's tips for everybody in the family. */
export const TipsSection = ({ style }: SectionProps) => {
  const { t } = useTranslation()
  const screen = useRouteName()
  const { data, isPending } = useTipList()
  if (!data.length && !isPending) return null

  const open = ({ destination, fertiTip }: TipItem) => {
    if (fertiTip) {
      const { cycleNumber, cyclePosition } = fertiTip
      void logSelectFertiTip({ cycleNumber, cyclePosition, screen })
    }
    navigate(...toRoute(destination))
  }
  const width = data.length > 1 ? WIDTH : FULL_WIDTH
  return (
    <HomeSection title={t("HOME.TIPS.TITLE")} glow="left" style={style}>
      {isPending ? (
        <TipCard.Placeholder width={WIDTH} />
      ) : (
        <CardRow
          data={data}
          getKey={({ key }) => key}
          width={width}
          renderItem={item => <TipCard item={item} width={width} onPress={() => open(item)} />}
        />
      )}
    </HomeSection>
  )
}
