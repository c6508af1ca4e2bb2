/*
 * Draws one day of the period calendar as a pressable number in a circle, whose fill, outline and
 * text colour follow from the day's mark and from whether it is today. The memoised variant and
 * the cell height are attached to the exported component, so that a list can use both without a
 * second constant. The cell keeps no state and reports a press with its own day text.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { toInk } from "@/design/legible"
import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"

import type { MarkedDates } from "./markedDates"

const CELL_HEIGHT = 40
/**
 * Serves as width, height and line height at once, which centres the number vertically in its
 * circle.
 */
const CIRCLE = 32

const { danger } = colorTokens.accent
const DANGER_INK = toInk(danger.primary)

interface AddCycleCalendarCellProps {
  /** "YYYY-MM-DD" */
  day: string
  isToday: boolean
  isWithinMonth: boolean
  mark?: NonNullable<MarkedDates[string]>["mark"]
  disabled?: boolean
  onDayPress: (day: string) => void
  style?: StyleProp<ViewStyle>
}

/**
 * A predicted day gets an outline only, even today. Other marks fill the circle, in the stronger
 * ink when the day is today. An unmarked today gets the inverse surface, and an ordinary day gives
 * false, which React Native skips in a style array.
 */
const getCircle = (mark: AddCycleCalendarCellProps["mark"], isToday: boolean) => {
  if (mark === "predicted") return { borderWidth: 1, borderColor: DANGER_INK }
  if (mark) return { backgroundColor: isToday ? DANGER_INK : danger.tertiary }
  return isToday && { backgroundColor: colorTokens.surface.primaryInverse }
}

/**
 * The day is handed to onDayPress, so one function can serve all cells and the memoised variant
 * can skip those whose props are unchanged. The number drops its leading zero: "2024-03-05" gives
 * "05", then 5.
 */
const Cell = ({
  day,
  isToday,
  isWithinMonth,
  mark,
  disabled = false,
  onDayPress,
  style,
}: AddCycleCalendarCellProps) => {
  const { t } = useTranslation()
  // Light text needs a filled circle behind it. A predicted today has only an outline, so it keeps
  // the accent colour and the regular weight.
  const isInverse = isToday && mark !== "predicted"
  const label = localDate(day).format("D MMMM")
  return (
    <Pressable
      testID={isWithinMonth ? `period day ${day}` : undefined}
      feedback="opacity"
      // With the gaps between the weeks it measures 44 points.
      hitSlop={2}
      aria-label={mark ? `${label}, ${t("FERTILITY.CALENDAR.LABEL.PERIODS")}` : label}
      aria-selected={!!mark}
      aria-current={isToday ? "date" : undefined}
      disabled={disabled}
      onPress={() => onDayPress(day)}
      align="center"
      justify="center"
      style={[styles.cell, (disabled || !isWithinMonth) && styles.dimmed, style]}
    >
      <Text
        font={isInverse ? "bodyLgBold" : "bodyLg"}
        color={isInverse ? "primaryInverse" : mark ? "accentPrimary" : "primary"}
        accent="danger"
        align="center"
        // They are large already, and fill their circles.
        maxFontSizeMultiplier={1}
        style={[styles.circle, getCircle(mark, isToday)]}
      >
        {Number(day.slice(8))}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  cell: { flex: 1, minWidth: 0, height: CELL_HEIGHT },
  dimmed: { opacity: 0.5 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    lineHeight: CIRCLE,
    borderRadius: borderRadius.round,
    overflow: "hidden",
  },
})

/** A day on which a period can be marked. */
export const AddCycleCalendarCell = Object.assign(Cell, { Memo: memo(Cell), height: CELL_HEIGHT })
