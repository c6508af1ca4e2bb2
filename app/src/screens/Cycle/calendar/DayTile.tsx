/*
 * Draws one day of the cycle calendar: its number, the day within the cycle, the lines of periods
 * and fertile days, the ovulation dot and the pictograms of noted symptoms. All of it comes from
 * the day's marking, and the tile keeps no state. The lines lie over the pressable part but let
 * touches through. The outline colours are shared with the legend, so that both look alike.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import {
  FERTILITY_BASE_COLOR,
  FERTILITY_PREDICTION_COLOR,
  MENSTRUATION_BASE_COLOR,
  MENSTRUATION_PREDICTION_COLOR,
  OVULATION_COLOR,
} from "@/design/cycleColors"
import { Icon } from "@/design/Icon/Icon"
import { toPen } from "@/design/legible"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens, NARROW_TEXT_SCALE } from "@/design/tokens"
import { localDate } from "@/domain/dates"

import { type DayMarking, ICON_NUMBER_THRESHOLD, type PeriodLine } from "./getMarkedDates"

export const TILE_HEIGHT = 72

/**
 * Also the size of the ovulation dot, which sits at the bottom of the stack and so covers exactly
 * the lowest line, the one for the fertile days.
 */
const LINE_HEIGHT = 8
/**
 * Recorded and predicted days share a name here. The empty colour of a line that only keeps a
 * place has no entry, so it is not read out.
 */
const LABELS: Record<string, "PERIODS" | "FERTILITY_WINDOW" | undefined> = {
  [MENSTRUATION_BASE_COLOR]: "PERIODS",
  [MENSTRUATION_PREDICTION_COLOR]: "PERIODS",
  [FERTILITY_BASE_COLOR]: "FERTILITY_WINDOW",
  [FERTILITY_PREDICTION_COLOR]: "FERTILITY_WINDOW",
}

/** The pale lines can hardly be seen by themselves. */
export const OUTLINES: Record<string, string> = {
  [MENSTRUATION_BASE_COLOR]: MENSTRUATION_BASE_COLOR,
  [MENSTRUATION_PREDICTION_COLOR]: MENSTRUATION_BASE_COLOR,
  [FERTILITY_BASE_COLOR]: toPen(FERTILITY_BASE_COLOR),
  [FERTILITY_PREDICTION_COLOR]: toPen(FERTILITY_BASE_COLOR),
}

/**
 * A line without a colour is still drawn, transparent and at full height, or the one below it
 * would move up and no longer meet its continuation on the next day. Only the first and last day
 * of a run get a side border, round corners and a margin; the days between reach over the edge of
 * their cell.
 */
const Lines = ({ periods, selected }: Pick<DayMarking, "selected"> & { periods: PeriodLine[] }) => (
  <View style={styles.lines}>
    {periods.map(({ color, title }, index) => (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a day never change places
        key={index}
        style={[
          styles.line,
          !!color && { backgroundColor: color, borderColor: OUTLINES[color] },
          title === "start" && styles.start,
          title === "end" && styles.end,
        ]}
      />
    ))}
    {selected && <View style={styles.ovulation} />}
  </View>
)

/**
 * The icons arrive already cut to the threshold, while the count is of all groups. The plus thus
 * appears exactly when something was left out: 3 groups give two icons and a plus, 2 give no plus.
 */
const Symptoms = ({ icons, count }: NonNullable<DayMarking["symptoms"]>) => (
  <>
    <View style={styles.icons}>
      {icons.map(name => (
        <Pictogram key={name} name={name} size={20} accent="lilac" />
      ))}
    </View>
    {count > ICON_NUMBER_THRESHOLD && (
      <View style={styles.more}>
        <Icon name="add" size={8} />
      </View>
    )}
  </>
)

interface DayTileProps {
  /** "YYYY-MM-DD" */
  day: string
  isToday: boolean
  marking?: DayMarking
  /** Without it the day can't be pressed. */
  onPress?: (day: string) => void
}

/** A day of the cycle's calendar. */
export const DayTile = memo(({ day, isToday, marking = {}, onPress }: DayTileProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY" })
  // Days with nothing to show have no marking at all, hence the defaults.
  const { cycleDay, periods = [], selected, symptoms } = marking
  // A set, so that a day on which a recorded and a predicted line of the same kind meet names it
  // once.
  const labels = new Set(periods.flatMap(({ color }) => LABELS[color] ?? []))
  // Read out in place of the tile's contents, as colours and pictograms say nothing to a screen
  // reader. Parts that don't apply are undefined and drop out before the join, which leaves no
  // stray commas.
  const label = [
    localDate(day).format("D MMMM"),
    ...[...labels].map(label => t(`CALENDAR.LABEL.${label}`)),
    selected && t("CALENDAR.LABEL.OVULATION"),
    symptoms && t("ADD_MODAL.SYMPTOMS"),
  ]
    .filter(Boolean)
    .join(", ")
  // The lines stand beside the pressable, not in it, so its opacity feedback doesn't fade them.
  // The handler is wrapped only if there is one, which keeps days without it unpressable. Going
  // through Number turns the "05" of "2024-03-05" into 5.
  return (
    <View style={styles.cell}>
      <Pressable
        testID={`day ${day}`}
        feedback="opacity"
        color="primary"
        radius={6}
        aria-label={label}
        aria-current={isToday ? "date" : undefined}
        onPress={onPress && (() => onPress(day))}
        style={styles.tile}
      >
        {cycleDay !== undefined && (
          <Text
            font="bodyXs"
            color="secondary"
            maxFontSizeMultiplier={NARROW_TEXT_SCALE}
            style={styles.cycleDay}
          >
            {cycleDay}
          </Text>
        )}
        <Text font={isToday ? "bodyMdBold" : "bodyMd"} maxFontSizeMultiplier={NARROW_TEXT_SCALE}>
          {Number(day.slice(8))}
        </Text>
        {symptoms && <Symptoms {...symptoms} />}
      </Pressable>
      {periods.length > 0 && <Lines periods={periods} selected={selected} />}
    </View>
  )
})

/** Half of what lies between two days: the lines of neighbours meet. */
const OVERLAP = 1

/**
 * The vertical numbers fit together: two lines with their gap take 8 + 1 + 8 from 32 down to 49,
 * and the icons, 20 high and 2 above the bottom of 72, begin at 50. Changing one of them means
 * checking the others.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, minWidth: 0, height: TILE_HEIGHT },
  tile: { flex: 1, alignItems: "center", paddingTop: 11 },
  cycleDay: { position: "absolute", top: 0, left: 3 },
  lines: {
    position: "absolute",
    top: 32,
    left: -OVERLAP,
    right: -OVERLAP,
    gap: 1,
    pointerEvents: "none",
  },
  line: {
    height: LINE_HEIGHT,
    borderColor: "transparent",
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  start: {
    borderLeftWidth: 1,
    marginLeft: 3,
    borderTopLeftRadius: borderRadius.sm,
    borderBottomLeftRadius: borderRadius.sm,
  },
  end: {
    borderRightWidth: 1,
    marginRight: 3,
    borderTopRightRadius: borderRadius.sm,
    borderBottomRightRadius: borderRadius.sm,
  },
  ovulation: {
    position: "absolute",
    bottom: 0,
    alignSelf: "center",
    width: LINE_HEIGHT,
    height: LINE_HEIGHT,
    borderRadius: borderRadius.round,
    backgroundColor: OVULATION_COLOR,
  },
  icons: {
    position: "absolute",
    bottom: 2,
    left: 0,
    right: 0,
    flexDirection: "row",
    justifyContent: "space-evenly",
  },
  more: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: 10,
    height: 10,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.round,
    backgroundColor: colorTokens.surface.primary,
  },
})
