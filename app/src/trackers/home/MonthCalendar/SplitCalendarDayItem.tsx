/*
 * Draws a day cell of fixed height with a label on top, pictograms at the bottom and bars for
 * periods between them. The marks inside the cell are children of `DayItem`, whereas the bars are
 * laid over it and reach left across earlier days of the row. Their geometry therefore depends on
 * the width that the caller passes and on the gap between cells. The memoized variant compares
 * props by content, so freshly computed but equal marks don't cause a render.
 */
import { memo } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Text } from "@/design/Text"
import { type AccentName, borderRadius, colorTokens, fontTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { DayItem } from "./DayItem"
import { isSameCell } from "./isSameCell"
import { CELL_GAP } from "./months"

/**
 * This pictogram keeps its own accent in `PictogramRow`, whatever accent the others get.
 */
const APPOINTMENT: PictogramName = "Calendar"
/**
 * Also exposed as `SplitCalendarDayItem.height`, so that code computing the height of a month can
 * use the same value.
 */
const HEIGHT = 80
const PICTOGRAM_SIZE = 20
const BAR_HEIGHT = 14
const FIRST_BAR_TOP = 30
/**
 * Used twice: as the distance from the right edge, and doubled in the width of the bar, to leave
 * the same space at both ends.
 */
const BAR_INSET = 1

/** The period of a suggestion. It is drawn on its last day, across the days before. */
export interface DayPeriod {
  label: string
  /** The lane, counted from 0 at the top. */
  position: number
  /** In days. */
  duration: number
}

export type SplitCalendarDayItemProps = {
  /** "YYYY-MM-DD" */
  day: string
  isToday?: boolean
  isWithinMonth?: boolean
  isPlaceholder?: boolean
  selected?: boolean
  selectedAccent?: AccentName
  topLabel?: string | number
  topUnit?: string
  topLabelAccent?: AccentName
  pictograms?: readonly PictogramName[]
  pictogramAccent?: AccentName
  periods?: readonly DayPeriod[]
  hasKeyMoment?: boolean
  /** What the marks say, for a screen reader. */
  words?: string
  onDayPress?: (day: string) => void
  /** The width of a day, in points. */
  width?: number
  maxPeriods?: number
  style?: StyleProp<ViewStyle>
}

/**
 * Expects at least one pictogram, which the caller checks. One is centred; two go left and right;
 * with three or more the first two are shown and a plus icon stands for the rest. Names serve as
 * keys, so the two shown should differ.
 */
const PictogramRow = ({
  pictograms,
  accent,
}: {
  pictograms: readonly PictogramName[]
  accent?: AccentName
}) => {
  const places = pictograms.length === 1 ? [styles.middle] : [styles.left, styles.right]
  return (
    <>
      {places.map((place, index) => (
        <Pictogram
          key={pictograms[index]}
          name={pictograms[index]}
          size={PICTOGRAM_SIZE}
          accent={pictograms[index] === APPOINTMENT ? "sea" : accent}
          style={[styles.pictogram, place]}
        />
      ))}
      {pictograms.length > places.length && <Icon name="add" size={10} style={styles.badge} />}
    </>
  )
}

/**
 * Sized as if it covered whole cells and the gaps between them. With `width` 48 and a duration of
 * 3 days: 3 * 48 + 2 * 2 - 2 * 1 = 146 points. Lanes are 15 points apart, so position 1 starts at
 * 30 + 15 = 45.
 */
const PeriodBar = ({ period, width }: { period: DayPeriod; width: number }) => {
  const { label, position, duration } = period
  const place = {
    width: duration * width + (duration - 1) * CELL_GAP - 2 * BAR_INSET,
    top: FIRST_BAR_TOP + position * (BAR_HEIGHT + 1),
  }
  return (
    <View style={[styles.bar, place]}>
      <Text
        font="bodyXs"
        numberOfLines={1}
        ignoreFontPadding
        maxFontSizeMultiplier={1}
        style={styles.barLabel}
      >
        {label}
      </Text>
    </View>
  )
}

/**
 * `width` matters only for the bars and has to be the real width of a cell, as flex layout sizes
 * the cell itself. At the default of 0, bars don't span their days.
 */
const DecoratedDayItem = ({
  day,
  isToday,
  isWithinMonth,
  isPlaceholder,
  selected,
  selectedAccent = "lilac",
  topLabel,
  topUnit,
  topLabelAccent,
  pictograms,
  pictogramAccent,
  periods,
  hasKeyMoment,
  words,
  onDayPress,
  width = 0,
  maxPeriods = 2,
  style,
}: SplitCalendarDayItemProps) => {
  // Drops whole lanes rather than counting bars: with `maxPeriods` 2, positions 0 and 1 stay and
  // position 2 is hidden, even if it is the only period of the day.
  const bars = periods?.filter(({ position }) => position < maxPeriods)
  // Without `onDayPress` the cell gets no press handler and no pressed state, so a screen reader
  // isn't told of a toggle. The spoken label holds the full date, followed by `words` if there are
  // any.
  const cell = (
    <DayItem
      day={day}
      isToday={isToday}
      isWithinMonth={isWithinMonth}
      isPlaceholder={isPlaceholder}
      onPress={onDayPress && (() => onDayPress(day))}
      aria-label={[localDate(day).format("dddd D MMMM YYYY"), words].filter(Boolean).join(", ")}
      aria-current={isToday ? "date" : undefined}
      aria-pressed={onDayPress && !!selected}
      aria-selected={!!selected}
      style={[
        styles.cell,
        selected && { borderColor: colorTokens.accent[selectedAccent].primary },
        style,
      ]}
    >
      {topLabel !== undefined && topLabel !== "" && (
        <Text
          font="bodyXs"
          color="accentPrimary"
          accent={topLabelAccent}
          ignoreFontPadding
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={[styles.topLabel, hasKeyMoment && styles.besideKeyMoment]}
        >
          {topLabel}
          <Text font="inherit" color="inherit" maxFontSizeMultiplier={1} style={styles.topUnit}>
            {topUnit}
          </Text>
        </Text>
      )}
      {hasKeyMoment && (
        <Icon name="info" size={10} accent="sea" color="accentPrimary" style={styles.keyMoment} />
      )}
      {!!pictograms?.length && <PictogramRow pictograms={pictograms} accent={pictogramAccent} />}
    </DayItem>
  )
  // Without bars the cell is itself the flexible child of the row. With bars the wrapper takes
  // that role, at the same height, and the bars follow the cell so that they are painted over it.
  if (!bars?.length) return cell
  // Days of other months are dim; a period that ends there isn't.
  return (
    <View style={styles.place}>
      {cell}
      {bars.map(period => (
        <PeriodBar key={period.position} period={period} width={width} />
      ))}
    </View>
  )
}

/**
 * The cell has a border even when not selected, in the surface color, so selecting a day changes
 * only the color and shifts nothing. Bars ignore touches, which lets the days beneath them be
 * pressed. A bar is anchored at the right, so its width grows towards earlier days.
 */
const styles = StyleSheet.create({
  cell: {
    flex: 1,
    minWidth: 0,
    height: HEIGHT,
    paddingTop: 10,
    borderWidth: 1,
    borderColor: colorTokens.surface.primary,
  },
  place: { flex: 1, minWidth: 0, height: HEIGHT },
  topLabel: { position: "absolute", top: 0, left: 1, right: -1, height: 16 },
  besideKeyMoment: { right: 13 },
  topUnit: { fontSize: fontTokens.bodyXs.fontSize * 0.75 },
  keyMoment: { position: "absolute", top: 3, right: 3 },
  pictogram: { position: "absolute", bottom: 1 },
  left: { left: 2 },
  right: { right: 2 },
  middle: { alignSelf: "center" },
  badge: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: 12,
    height: 12,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.round,
    backgroundColor: `${colorTokens.surface.primary}${colorTokens.primitives.opacity[50]}`,
  },
  bar: {
    position: "absolute",
    right: BAR_INSET,
    height: BAR_HEIGHT,
    paddingHorizontal: 2,
    borderRadius: borderRadius.sm,
    backgroundColor: colorTokens.accent.sea.tertiary,
    pointerEvents: "none",
  },
  barLabel: { lineHeight: BAR_HEIGHT },
})

/** A day of the month with its marks: pictograms, periods of suggestions, a key moment. */
export const SplitCalendarDayItem = Object.assign(DecoratedDayItem, {
  Memo: memo(DecoratedDayItem, isSameCell),
  height: HEIGHT,
})
