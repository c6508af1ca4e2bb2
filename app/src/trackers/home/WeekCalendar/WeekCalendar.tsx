/*
 * Holds the seven days on show and joins the child selector, the week arrows, the hour grid and an
 * optional legend in one card. An arrow shifts the week by one day; the new week is stored,
 * reported to the caller and passed down to the range text and the grid. The selected child stays
 * with the caller. Days are compared as text, which gives date order because they are written year
 * first, as in 2024-06-10.
 */
import { useState } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { getDayText } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { getLastSevenDays } from "@/trackers/chronometers/durations"
import { Calendar, type CalendarProps } from "./Calendar"
import { ChildSelector } from "./ChildSelector"
import type { WeekCalendarEntry } from "./EntryBox"
import { Legend, type LegendElement } from "./Legend"
import { shiftWeek, WeekSelector } from "./WeekSelector"

/**
 * The week is left out because this component owns it. What it does not use itself passes through
 * to Calendar.
 */
export type WeekCalendarProps<Entry extends WeekCalendarEntry> = Omit<
  CalendarProps<Entry>,
  "week"
> & {
  selectedChild: Kid
  childList: readonly Kid[]
  onSelectedKidChange: (child: Kid) => void
  bottomSheetTitle: string
  bottomSheetCtaLabel: string
  legend?: readonly LegendElement[]
  /** The seven days to begin with: the last ones when absent. */
  initialWeek?: string[]
  /** Receives the seven days on show, oldest first, after each move. */
  onDisplayedWeekChange?: (week: string[]) => void
  style?: StyleProp<ViewStyle>
}

/** A child's entries over seven days, hour by hour. */
export const WeekCalendar = <Entry extends WeekCalendarEntry>({
  selectedChild,
  childList,
  onSelectedKidChange,
  bottomSheetTitle,
  bottomSheetCtaLabel,
  legend,
  initialWeek,
  onDisplayedWeekChange,
  style,
  ...grid
}: WeekCalendarProps<Entry>) => {
  // Read at the first render only: a later change of initialWeek does not move the calendar.
  const [week, setWeek] = useState(() => initialWeek ?? getLastSevenDays(Date.now()))
  // Checks no limits itself; the disabled arrows keep the week between birth and today. The first
  // week is not reported, only those reached by a move.
  const move = (days: number) => {
    const moved = shiftWeek(week, days)
    setWeek(moved)
    onDisplayedWeekChange?.(moved)
  }

  return (
    <Card gap={16} paddingVertical={16} style={style}>
      <Stack.Row align="center" justify="space-between" wrap gap={8} style={styles.header}>
        <ChildSelector
          selectedChild={selectedChild}
          childList={childList}
          onPress={onSelectedKidChange}
          title={bottomSheetTitle}
          ctaLabel={bottomSheetCtaLabel}
          style={styles.child}
        />
        <WeekSelector
          week={week}
          onPrevious={() => move(-1)}
          onNext={() => move(1)}
          disablePrevious={week[0] <= selectedChild.birthDay}
          disableNext={week[6] >= getDayText()}
          style={styles.week}
        />
      </Stack.Row>
      <Calendar week={week} {...grid} />
      {legend && <Legend elements={legend} style={styles.legend} />}
    </Card>
  )
}

/**
 * The card pads only vertically, so the header and the legend bring their own side padding. The
 * maxWidth of child comes after the 160 in ChildSelector's style list and so replaces it.
 */
const styles = StyleSheet.create({
  header: {
    paddingHorizontal: 16,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: colorTokens.surface.secondary,
  },
  child: { maxWidth: DEVICE_CONSTANTS.SCREEN_WIDTH - 248 },
  week: { minWidth: 184 },
  legend: { paddingHorizontal: 16 },
})
