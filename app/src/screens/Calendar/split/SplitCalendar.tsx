/*
 * Lays out a calendar page: title, scrolling months, and a footer with captions, an add button and
 * an optional card. The footer follows `split.bottomHeight`, an animated value that the lower
 * page's handle drives, so it moves without rendering. Captions and card fade as that page rises,
 * while the button rides on its edge. The list gets a memoized style and day renderer, which keeps
 * the months still during the movement.
 */
import { type ComponentType, type ReactNode, useCallback, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { getSize, IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { CalendarList, type CalendarListProps } from "@/trackers/home/MonthCalendar/CalendarList"
import type { RenderDayItem } from "@/trackers/home/MonthCalendar/CalendarMonthItem"
import {
  SplitCalendarDayItem,
  type SplitCalendarDayItemProps,
} from "@/trackers/home/MonthCalendar/SplitCalendarDayItem"

import type { CalendarDayRecord } from "../marks/dayMarks"
import { SplitCalendarCaptions } from "./SplitCalendarCaptions"
import { HANDLE_HEIGHT } from "./splitSizes"
import type { Split } from "./useSplit"

const SPACING = 16
const ROW_GAP = 8

/** The width of a day, in points. */
const DAY_WIDTH = (DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * SPACING - 6 * 2) / 7

/**
 * Takes the props of the list except `renderDayItem`, which is built here from `DayItem`. The rest
 * goes to the list unchanged.
 */
interface SplitCalendarProps extends Omit<CalendarListProps<CalendarDayRecord>, "renderDayItem"> {
  /** The component of a day. It has to be memoized. */
  DayItem: ComponentType<SplitCalendarDayItemProps & CalendarDayRecord>
  selectedDay: string
  onDayPress: (day: string) => void
  split: Split
  title: string
  /** Below the title. */
  header?: ReactNode
  onAddPress: () => void
  /** A card below the captions, with its height. */
  card?: { element: ReactNode; height: number }
}

/** The months of a calendar, with captions that make room when the other page rises. */
export const SplitCalendar = ({
  DayItem,
  selectedDay,
  onDayPress,
  split,
  title,
  header,
  onAddPress,
  card,
  ...list
}: SplitCalendarProps) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  // The card brings its gap along: a height of 100 takes up 108, and no card takes up nothing.
  const cardHeight = card ? card.height + ROW_GAP : 0
  const footerHeight = cardHeight + getSize("md")

  // `height` ends the input range below, and such a range has to rise, so it must be larger than
  // `gone`.
  const { height, bottomHeight } = split
  // The distance from the screen's bottom to the button, less `SPACING`. With an inset of 34 and a
  // card of 100 it is 34 + 108 = 142, which makes `gone` 142 + 16 - 24 = 134. The minimum of 8
  // keeps the range rising when there is neither card nor inset.
  const room = bottom + cardHeight
  // The captions fade out when the lower page covers them. The button then moves with its edge.
  const gone = Math.max(8, room + SPACING - HANDLE_HEIGHT)
  // The shift that puts the button 16 points above the handle. For a room of 142 and a page of 134
  // it is 142 - 24 - 134 = -16, and at 800 it is -682. The minus sign moves it up.
  const onEdge = (pageHeight: number) => room - HANDLE_HEIGHT - pageHeight
  // Two slopes: a slow start up to `gone`, from 0 to -16 in the example, then one point up for
  // each point the page rises.
  const translateY = bottomHeight.interpolate({
    inputRange: [0, gone, height],
    outputRange: [0, onEdge(gone), onEdge(height)],
  })
  // Clamped, since the opacity would otherwise drop below 0 once the page is higher than `gone`.
  const opacity = bottomHeight.interpolate({
    inputRange: [0, gone],
    outputRange: [1, 0],
    extrapolate: "clamp",
  })

  // Memoized, so that the months don't render while the lower page moves.
  const listStyle = useMemo(
    () => ({ flex: 1, marginBottom: footerHeight + bottom + SPACING }),
    [footerHeight, bottom],
  )
  // A new `selectedDay` makes a new function, which is what lets the memoized list render the
  // selection. Days whose props stay equal are then skipped by their own memo. `day`, `width` and
  // the props after them come last, so they win over equally named fields of the item.
  const renderDayItem: RenderDayItem<CalendarDayRecord> = useCallback(
    ({ day, item }, flags) => (
      <DayItem
        {...item}
        {...flags}
        day={day}
        width={DAY_WIDTH}
        selected={day === selectedDay}
        onDayPress={onDayPress}
      />
    ),
    [DayItem, selectedDay, onDayPress],
  )

  // The list ends above the footer through its bottom margin, because the footer is positioned
  // absolutely and takes no space in the layout.
  return (
    <Stack grow color="secondary" gap={SPACING} paddingTop={top + SPACING}>
      <Stack gap={ROW_GAP} paddingHorizontal={SPACING}>
        <NavBar title={title} />
        {header}
      </Stack>
      <CalendarList.Memo
        {...list}
        renderDayItem={renderDayItem}
        dayItemHeight={SplitCalendarDayItem.height}
        showsVerticalScrollIndicator={false}
        style={listStyle}
        contentContainerStyle={styles.months}
      />
      <Animated.View
        style={[
          styles.footer,
          { bottom: bottom + SPACING, height: footerHeight, transform: [{ translateY }] },
        ]}
      >
        <Stack.Row gap={ROW_GAP} align="center" style={styles.through}>
          <Animated.View style={[styles.captions, { opacity }]}>
            <SplitCalendarCaptions />
          </Animated.View>
          <IconButton
            name="add"
            aria-label={t("CHILD_CALENDAR.ADD_EVENT.TITLE")}
            onPress={onAddPress}
          />
        </Stack.Row>
        {card && <Animated.View style={{ opacity }}>{card.element}</Animated.View>}
      </Animated.View>
    </Stack>
  )
}

/**
 * "box-none" lets touches between the footer's children through to what lies beneath, while the
 * button still gets its own. The captions take none at all, so they don't block anything once
 * faded.
 */
const styles = StyleSheet.create({
  months: { paddingHorizontal: SPACING },
  footer: {
    position: "absolute",
    left: SPACING,
    right: SPACING,
    gap: ROW_GAP,
    pointerEvents: "box-none",
  },
  through: { pointerEvents: "box-none" },
  captions: { flex: 1, pointerEvents: "none" },
})
