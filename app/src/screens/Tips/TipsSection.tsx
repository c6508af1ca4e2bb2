/*
 * Shows the current tips of the family as a horizontal row of cards. The hook gathers the daily,
 * weekly and conceiving tips with the viewed content and turns them into card items; the component
 * then renders nothing, a placeholder or the list. A press logs the conceiving tip, if the card
 * has one, and goes to the card's destination.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { FlatList, type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { logSelectFertiTip } from "@/analytics/contentEvents"
import { useFamilyDailyTips } from "@/api/content/dailyTips"
import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import { useViewedContent } from "@/api/content/viewedContent"
import { useFamilyWeeklyTips } from "@/api/content/weeklyTips"
import { getReadState, joinReadings } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { useRouteName } from "@/navigation/useScreenParams"
import { useLocale } from "@/store/localeHooks"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { TipCard } from "./TipCard"
import { getTipItems, type TipItem } from "./tipCards"

const GAP = 16
/**
 * The screen without a margin of 16 on either side: a screen 390 wide gives 358 here and 278 for
 * the narrower card.
 */
const FULL_WIDTH = DEVICE_CONSTANTS.SCREEN_WIDTH - 2 * GAP
/** Lets the next card show at the edge. */
const WIDTH = FULL_WIDTH - 80

const useTipList = () => {
  const { t } = useTranslation()
  const { locale } = useLocale()
  // Not handed to `getTipItems`. As a dependency of the memo it makes the items, and so their
  // destinations, be built again when the day changes.
  const today = useRefreshEveryDay()
  const daily = useFamilyDailyTips()
  const weekly = useFamilyWeeklyTips()
  const { data: fertiTip } = useGetCustomFertiTip()
  const { data: seen } = useViewedContent()
  const data = useMemo(
    // The tabs of the histories are counted from today.
    () =>
      today && getTipItems({ daily: daily.data, weekly: weekly.data, fertiTip, seen, locale, t }),
    [today, daily.data, weekly.data, fertiTip, seen, locale, t],
  )
  // Only the daily and weekly tips count as loading. The conceiving tip joins the row whenever its
  // own query answers, without holding back the others.
  return { data: data || [], isPending: getReadState(joinReadings(daily, weekly)) === "loading" }
}

/** The home's tips of today for the whole family. */
export const TipsSection = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation()
  const screen = useRouteName()
  const { data, isPending } = useTipList()
  // While loading, the title stays above the placeholder. Once loading ends without a tip, the
  // whole section disappears.
  if (!data.length && !isPending) return null

  const open = ({ destination, fertiTip }: TipItem) => {
    if (fertiTip) {
      const { cycleNumber, cyclePosition } = fertiTip
      void logSelectFertiTip({ cycleNumber, cyclePosition, screen })
    }
    navigate(...toRoute(destination))
  }
  // A single card fills the row; two or more are narrower. The list snaps by card plus gap, 278 +
  // 16 = 294 in the example above, so the interval has to follow this width.
  const width = data.length > 1 ? WIDTH : FULL_WIDTH
  return (
    <Stack gap={GAP} style={style}>
      <Text font="h2" role="heading" style={{ marginHorizontal: GAP }}>
        {t("HOME.TIPS.TITLE")}
      </Text>
      {isPending ? (
        <Stack paddingHorizontal={GAP}>
          <TipCard.Placeholder width={WIDTH} />
        </Stack>
      ) : (
        <FlatList
          horizontal
          data={data}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => (
            <TipCard item={item} width={width} onPress={() => open(item)} />
          )}
          snapToInterval={width + GAP}
          decelerationRate="fast"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.cards}
        />
      )}
    </Stack>
  )
}

const styles = StyleSheet.create({ cards: { paddingHorizontal: GAP, gap: GAP } })
