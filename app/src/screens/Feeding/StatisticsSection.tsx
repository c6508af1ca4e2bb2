/*
 * Shows the feeds week by week as a chart, either of bottles or of breastfeeds, with daily
 * averages for a week. The feeds are first grouped into weeks, and the weeks are then turned into
 * the data of the chosen chart. The buttons change only that choice; `WeeklySection` gets the
 * matching data and captions and asks for the averages by the index of a week.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import type { ChildFeed } from "@/api/childFeeding"
import { Button } from "@/design/Button"
import { toInk } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import type { GraphCaption } from "@/trackers/charts/WeeklyStatistics/Caption"
import type { SectionProps } from "@/trackers/home/createTrackerHome"
import { WeeklySection } from "@/trackers/home/WeeklySection"
import type { MeasureStat } from "@/trackers/measures/MeasureInfoCardUI"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { UNIT } from "./bottle"
import { CHART_COLORS } from "./colors"
import {
  getBottleFeedStatsData,
  getBreastFeedStatsData,
  getFeedStatisticsData,
  getWeeklyFeedStatsData,
} from "./feedStatistics"
import type { FeedStatsWeek } from "./feedTotals"

/**
 * Ties together the chosen button, the captions and the data.
 */
type Chart = "breastfeed" | "bottle"

/**
 * Both charts have a bar caption for the number of feeds and a line caption for their time or
 * volume. The colours come from `CHART_COLORS`, so a change there reaches the captions too.
 */
const useCaptions = (): Record<Chart, GraphCaption[]> => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.STATISTICS.CAPTIONS" })
  return {
    breastfeed: [
      {
        type: "bar",
        label: t("BREASTFEED.NUMBER.TITLE"),
        info: [{ unit: t("BREASTFEED.NUMBER.UNIT"), color: CHART_COLORS.breastfeeds }],
      },
      {
        type: "line",
        label: t("BREASTFEED.TIME.TITLE"),
        info: [{ unit: t("BREASTFEED.TIME.UNIT"), color: CHART_COLORS.breastfeeds }],
      },
    ],
    bottle: [
      {
        type: "bar",
        label: t("BOTTLE.NUMBER.TITLE"),
        info: [
          { unit: t("BOTTLE.NUMBER.ARTIFICIAL"), color: CHART_COLORS.formulaBottles },
          { unit: t("BOTTLE.NUMBER.MOTHER"), color: CHART_COLORS.breastMilkBottles },
        ],
      },
      {
        type: "line",
        label: "",
        info: [{ unit: t("BOTTLE.VOLUME"), color: CHART_COLORS.bottleVolume }],
      },
    ],
  }
}

/**
 * In the order of the buttons. `as const` keeps `chart` a literal type, which `onChange` needs.
 */
const BUTTONS = [
  { chart: "breastfeed", label: "BREASTFEED", color: toInk(colorTokens.accent.lilac.primary) },
  { chart: "bottle", label: "BABY_BOTTLE", color: toInk(colorTokens.accent.mandarin.primary) },
] as const

/**
 * Holds no state: the parent says which chart is shown. For the other button the style is `false`,
 * which React Native ignores.
 */
const ChartButtons = ({ shown, onChange }: { shown: Chart; onChange: (chart: Chart) => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.STATISTICS.NAV" })
  return (
    <Stack.Row justify="center" gap={8}>
      {BUTTONS.map(({ chart, label, color }) => (
        <Button
          key={chart}
          label={t(label)}
          aria-selected={chart === shown}
          variant={chart === shown ? "primary" : "subtle"}
          style={chart === shown && { backgroundColor: color }}
          onPress={() => onChange(chart)}
        />
      ))}
    </Stack.Row>
  )
}

/**
 * The hooks run once per render, and the function returned can then be called for whichever week
 * is asked for.
 */
const useAverages = () => {
  const { t } = useTranslation()
  const isImperial = useIsImperial(UNIT)
  const describe = (label: string, value: string) => ({
    label: t(`JOURNALING.FEED.STATISTICS.WEEKLY_STATS.${label}`),
    value: t("COMMON.PER_DAY", { value }),
  })
  return (week: FeedStatsWeek): MeasureStat[] => {
    // These are finished texts, rounded and with their unit where they have one, such as "131 mL"
    // or "0.5"; `describe` only adds the wording for "per day".
    const means = getWeeklyFeedStatsData(week, isImperial)
    return [
      {
        pictogram: { name: "BabyBottle", accent: "mandarin" },
        info: [
          describe("BOTTLE_VOLUME", means.meanBabyBottleVolume),
          describe("BOTTLE_COUNT", means.meanBabyBottleCount),
        ],
      },
      {
        pictogram: { name: "Breast" },
        info: [
          describe("FEED_TIME", means.meanBreastfeedTime),
          describe("FEED_COUNT", means.meanBreastfeedCount),
        ],
      },
    ]
  }
}

/** Week by week, the feeds of one kind. */
export const StatisticsSection = ({
  child: { birthDay },
  entries: feeds,
  onDisplayEarlier,
}: SectionProps<ChildFeed>) => {
  const { t } = useTranslation()
  const isImperial = useIsImperial(UNIT)
  const [chart, setChart] = useState<Chart>("bottle")
  const captions = useCaptions()
  const getAverages = useAverages()

  // Kept apart from the chart's data, so that a change of chart or unit doesn't group the feeds
  // again.
  const weeks = useMemo(() => getFeedStatisticsData(feeds, birthDay), [feeds, birthDay])
  // Only the chart on show is computed. The unit matters to the bottles alone, as breastfeeds are
  // measured in time. The items must stay in the order of `weeks`, because `getAverages` uses the
  // index it receives to look up the week there.
  const data = useMemo(
    () =>
      chart === "bottle"
        ? getBottleFeedStatsData(weeks, t, isImperial)
        : getBreastFeedStatsData(weeks, t),
    [chart, weeks, t, isImperial],
  )
  return (
    <WeeklySection
      texts="JOURNALING.FEED"
      data={data}
      captions={captions[chart]}
      chartKey={chart}
      getAverages={index => getAverages(weeks[index])}
      onDisplayEarlier={onDisplayEarlier}
    >
      <ChartButtons shown={chart} onChange={setChart} />
    </WeeklySection>
  )
}
