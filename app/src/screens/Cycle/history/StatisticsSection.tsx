/*
 * Shows three figures about the user's cycles: their mean length, the mean length of the
 * menstruation and the deviation. All of them are read from the first cycle of the list, and
 * nothing is worked out here apart from rounding the deviation. StatisticsCard puts a dash in
 * place of what is missing, and Statistic turns name and value into a translated line.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { useCycleDataList } from "@/api/cycleData"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { SectionTitle } from "@/trackers/home/SectionTitle"

const UNKNOWN = "-"

interface StatisticProps {
  pictogram: PictogramName
  /**
   * Part of the translation keys: LABEL and VALUE are looked up below each name.
   */
  name: "MEAN_CYCLE_DURATION" | "MEAN_MENSTRUATION_DURATION" | "MEAN_CYCLE_DEVIATION"
  /**
   * The dash is handed to the translation as its count, which is why Statistic has to cast it to a
   * number.
   */
  days: number | typeof UNKNOWN
}

const Statistic = ({ pictogram, name, days }: StatisticProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.STATISTICS" })
  return (
    <Stack.Row align="center" gap={8} paddingVertical={4}>
      <Pictogram name={pictogram} size={24} accent="lilac" />
      <Text grow>
        {t(`${name}.LABEL`)}
        <Text font="bodyMdBold">{t(`${name}.VALUE`, { count: days as number })}</Text>
      </Text>
    </Stack.Row>
  )
}

interface StatisticsCardProps {
  style?: StyleProp<ViewStyle>
  /** All in days. */
  meanCycleDuration?: number
  meanMenstruationDuration?: number
  /**
   * Zero is an answer here, so it is kept and shown; for the two lengths above, zero means unknown
   * and becomes a dash.
   */
  meanCycleDeviation?: number
}

const StatisticsCard = ({
  style,
  meanCycleDuration,
  meanMenstruationDuration,
  meanCycleDeviation,
}: StatisticsCardProps) => (
  <Stack
    color="primary"
    radius={10}
    paddingVertical={8}
    paddingHorizontal={16}
    gap={12}
    style={style}
  >
    <Statistic pictogram="List" name="MEAN_CYCLE_DURATION" days={meanCycleDuration || UNKNOWN} />
    <Statistic
      pictogram="Drop"
      name="MEAN_MENSTRUATION_DURATION"
      days={meanMenstruationDuration || UNKNOWN}
    />
    <Statistic
      pictogram="CycleCalendar"
      name="MEAN_CYCLE_DEVIATION"
      days={meanCycleDeviation ?? UNKNOWN}
    />
  </Stack>
)

/**
 * 2.34 becomes 23.4, then 23, then 2.3; a whole number stays without a decimal.
 */
const toOneDecimal = (value: number) => Math.round(value * 10) / 10

/** What the service has found out about the lengths of the user's cycles. */
export const StatisticsSection = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation()
  // Without any cycle this is undefined, and all three figures become dashes.
  const newest = useCycleDataList().data.at(0)
  return (
    <Stack gap={24} style={style}>
      <SectionTitle>{t("FERTILITY.STATISTICS.SECTION_TITLE")}</SectionTitle>
      <StatisticsCard
        meanCycleDuration={newest?.durationPredictionInDay}
        meanMenstruationDuration={newest?.menstruationDurationPredictionInDay}
        meanCycleDeviation={newest && toOneDecimal(newest.stdDeviationDurationInDay ?? 0)}
      />
    </Stack>
  )
}
