/*
 * Explains the calendar's colours in a wrapping row of three entries: periods, fertile days and
 * ovulation. The colours and outlines are the ones the day tiles use, so the two can't drift
 * apart. Only the mode changes the result: with predictions, the first two swatches are split into
 * a predicted and a recorded half.
 */
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import {
  FERTILITY_BASE_COLOR,
  FERTILITY_PREDICTION_COLOR,
  MENSTRUATION_BASE_COLOR,
  MENSTRUATION_PREDICTION_COLOR,
  OVULATION_COLOR,
} from "@/design/cycleColors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius } from "@/design/tokens"
import { CyclePreferencesMode } from "@/domain/cycle"

import { OUTLINES } from "./DayTile"

/**
 * The first colour decides the outline for the whole swatch. That works because both colours of a
 * kind map to the same outline.
 */
const Swatch = ({ colors }: { colors: string[] }) => (
  <View style={[styles.swatch, { borderColor: OUTLINES[colors[0]] }]}>
    {colors.map(backgroundColor => (
      <View key={backgroundColor} style={{ flex: 1, backgroundColor }} />
    ))}
  </View>
)

interface LegendProps {
  style?: StyleProp<ViewStyle>
  /** Predicted days have colours of their own. */
  mode?: CyclePreferencesMode
}

/** What the colours of a cycle mean. */
export const Legend = ({ style, mode = CyclePreferencesMode.MANUAL }: LegendProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.CALENDAR.LABEL" })
  // Without preferences the mode is undefined and the default applies, so only the recorded
  // colours are shown.
  const isPredicted = mode === CyclePreferencesMode.PREDICTION
  const periods = [MENSTRUATION_PREDICTION_COLOR, MENSTRUATION_BASE_COLOR]
  const fertileDays = [FERTILITY_PREDICTION_COLOR, FERTILITY_BASE_COLOR]
  // Relies on the predicted colour standing first in both lists: cutting it off leaves one colour,
  // which then fills the whole swatch.
  const getColors = (colors: string[]) => (isPredicted ? colors : colors.slice(1))
  const entries = [
    { label: t("PERIODS"), mark: <Swatch colors={getColors(periods)} /> },
    { label: t("FERTILITY_WINDOW"), mark: <Swatch colors={getColors(fertileDays)} /> },
    { label: t("OVULATION"), mark: <View style={styles.dot} /> },
  ]
  return (
    <Stack.Row justify="space-between" wrap gap={8} style={style}>
      {entries.map(({ label, mark }) => (
        <Stack.Row key={label} align="center" gap={4}>
          {mark}
          <Text font="bodySm">{label}</Text>
        </Stack.Row>
      ))}
    </Stack.Row>
  )
}

const styles = StyleSheet.create({
  swatch: {
    width: 32,
    height: 12,
    borderWidth: 1,
    flexDirection: "row",
    overflow: "hidden",
    borderRadius: borderRadius.sm,
  },
  dot: {
    width: 12,
    height: 12,
    borderRadius: borderRadius.round,
    backgroundColor: OVULATION_COLOR,
  },
})
