/*
 * Draws a row of the cycle history: a date label, a duration label and a line of coloured dots.
 * HistoryRow chooses by the type of the entry, so that a pregnancy gets a dot for each week and a
 * cycle one for each day, coloured by what getCycleDays says of it. Both end in
 * CycleRepresentationUI, which is given finished texts and colours and knows nothing of cycles.
 * For a cycle, CycleRow first decides whether the fertile days may be seen.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { useCycleOutlook } from "@/api/cycleOutlook"
import {
  FERTILITY_BASE_COLOR,
  MENSTRUATION_BASE_COLOR,
  OVULATION_COLOR,
  PREGNANCY_COLOR,
} from "@/design/cycleColors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"
import { addDays, differenceInDays } from "@/domain/calendarDays"
import { type CycleData, type CyclePreferencesMode, MAX_CYCLE_DURATION } from "@/domain/cycle"
import { getCycleDuration } from "@/domain/cycleDays"
import { localDate } from "@/domain/dates"
import type { Pregnancy } from "@/domain/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import {
  type CycleDay,
  type CycleItem,
  getCycleDays,
  type HistoryItem,
  showsFertility,
} from "./historyItems"

/**
 * The record has to cover CycleDay completely, so a new kind of day doesn't compile until it has a
 * colour. Ordinary days have the colour of the dots' border.
 */
const DAY_COLORS: Record<CycleDay, string> = {
  ordinary: colorTokens.surface.primary,
  period: MENSTRUATION_BASE_COLOR,
  fertile: FERTILITY_BASE_COLOR,
  ovulation: OVULATION_COLOR,
}

const formatDay = (day: string) => localDate(day).format("DD MMM")

interface CycleRepresentationUIProps {
  style?: StyleProp<ViewStyle>
  dateLabel: string
  durationLabel: string
  dotColors: readonly string[]
}

const CycleRepresentationUI = ({
  style,
  dateLabel,
  durationLabel,
  dotColors,
}: CycleRepresentationUIProps) => (
  <Stack gap={4} style={style}>
    <Text font="h3">{dateLabel}</Text>
    <Text>{durationLabel}</Text>
    <View style={styles.dots}>
      {dotColors.map((color, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <View key={index} style={[styles.dot, { backgroundColor: color }]} />
      ))}
    </View>
  </Stack>
)

interface CycleRepresentationProps {
  cycleData: CycleData
  /** Whether it is still running. */
  current: boolean
  /**
   * If false, the fertile days and the ovulation are drawn as the period or ordinary days they
   * fall on.
   */
  withFertility: boolean
}

/** A cycle with a dot for each day. */
const CycleRepresentation = memo(
  ({ cycleData, current, withFertility }: CycleRepresentationProps) => {
    const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.HISTORY" })
    // The same day goes into the length and into the dots, so that the label and the number of
    // dots agree.
    const today = useRefreshEveryDay()
    const { startDate, durationInDay } = cycleData
    const days = getCycleDuration(cycleData, current, today)
    // Beyond the limit the label names the limit instead of the count; getCycleDays cuts the dots
    // off at the same number.
    const length =
      days > MAX_CYCLE_DURATION
        ? t("TOO_LONG", { count: MAX_CYCLE_DURATION })
        : t("DAY", { count: days })
    const start = formatDay(startDate)
    const colors = getCycleDays(cycleData, { isCurrent: current, withFertility }, today)
    return (
      <CycleRepresentationUI
        dateLabel={
          current
            ? `${t("STARTS", { dayString: start })} (${length})`
            : `${start} - ${formatDay(addDays(startDate, durationInDay))}`
        }
        durationLabel={current ? t("CURRENT") : length}
        dotColors={colors.map(day => DAY_COLORS[day])}
      />
    )
  },
)

/** A pregnancy with a dot for each week that has begun. */
const PregnancyRepresentation = memo(({ pregnancy }: { pregnancy: Pregnancy }) => {
  const { t } = useTranslation()
  const { start, endDate, expectedEnd } = pregnancy
  // A pregnancy without an end date is drawn up to its expected end.
  const end = endDate ?? expectedEnd
  // Both the first and the last day count: an end 6 days after the start gives 7 / 7 = 1 week, one
  // 7 days after it gives 8 / 7, rounded up to 2. An end before the start still gets one dot.
  const weeks = Math.max(1, Math.ceil((differenceInDays(start, end) + 1) / 7))
  return (
    <CycleRepresentationUI
      dateLabel={`${formatDay(start)} - ${formatDay(end)}`}
      durationLabel={t("FERTILITY.HISTORY.PREGNANCY")}
      dotColors={Array.from({ length: weeks }, () => PREGNANCY_COLOR)}
    />
  )
})

const CycleRow = ({ item, mode }: { item: CycleItem; mode?: CyclePreferencesMode }) => {
  const { cycle, isRunning } = item
  // The hook has to stand first: behind "!isRunning ||" it would be skipped for past cycles, and
  // React needs the same hooks at every render, even when a running cycle becomes a past one. A
  // past cycle passes whatever the outlook says.
  const isTold = !!useCycleOutlook(cycle).running || !isRunning
  return (
    <CycleRepresentation
      cycleData={cycle}
      current={isRunning}
      withFertility={isTold && !cycle.hasPregnancy && showsFertility(isRunning, mode)}
    />
  )
}

/** An entry of the history, as the user follows her cycle. */
export const HistoryRow = ({ item, mode }: { item: HistoryItem; mode?: CyclePreferencesMode }) =>
  item.type === "pregnancy" ? (
    <PregnancyRepresentation pregnancy={item.pregnancy} />
  ) : (
    <CycleRow item={item} mode={mode} />
  )

/**
 * How far a dot reaches over its neighbour: dots of 16 stand 11 apart, in a row and between rows.
 * The padding of the container gives back what the negative margins take from the first row and
 * column.
 */
const OVERLAP = 5

const styles = StyleSheet.create({
  dots: { flexDirection: "row", flexWrap: "wrap", paddingLeft: OVERLAP, paddingTop: OVERLAP },
  dot: {
    width: 16,
    height: 16,
    marginLeft: -OVERLAP,
    marginTop: -OVERLAP,
    borderWidth: 2,
    borderColor: colorTokens.surface.primary,
    borderRadius: borderRadius.round,
  },
})
