/*
 * Puts the months into a horizontal pager, each page as wide as the window, and draws every day of
 * a month as a tile with its marking. Until the data has loaded, the pages hold grey bars of the
 * same height as the tiles. Presses and page changes are passed up to the parent, which can also
 * scroll the pager through the ref.
 */
import { type Ref, useCallback } from "react"
import { useWindowDimensions, View } from "react-native"

import { type PagerHandle, PaginatedHorizontalScroll } from "@/design/PaginatedHorizontalScroll"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { Calendar } from "@/trackers/home/MonthCalendar/Calendar"
import {
  CalendarMonthItem,
  type RenderDayItem,
} from "@/trackers/home/MonthCalendar/CalendarMonthItem"

import { DayTile, TILE_HEIGHT } from "./DayTile"
import type { DayMarking, MarkedDates } from "./getMarkedDates"

/**
 * Five rows of 72 with gaps of 2 make a placeholder 5 × 72 + 4 × 2 = 368 high.
 */
const WEEKS = [1, 2, 3, 4, 5]

/** As high as most months, so that nothing below jumps when the days come. */
const PlaceholderPage = ({ month }: { month: string }) => (
  <View style={{ marginHorizontal: 24 }}>
    <CalendarMonthItem
      month={month}
      numberOfWeeks={WEEKS.length}
      isSketch
      hasTitle={false}
      data={{}}
      renderDayItem={() => <View />}
    />
    <Stack gap={2}>
      {WEEKS.map(week => (
        <PlaceholderLine key={week} width="100%" height={TILE_HEIGHT} />
      ))}
    </Stack>
  </View>
)

interface MainCalendarProps {
  markedDates: MarkedDates
  /** "YYYY-MM", the latest one first. */
  months: readonly string[]
  initialScrollIndex: number
  isLoading: boolean
  onDayPress: (day: string) => void
  onPageChange: (index: number) => void
  ref?: Ref<PagerHandle>
}

/** The months of the cycle, one a page. */
export const MainCalendar = ({
  markedDates,
  months,
  initialScrollIndex,
  isLoading,
  onDayPress,
  onPageChange,
  ref,
}: MainCalendarProps) => {
  const today = useRefreshEveryDay()
  const { width } = useWindowDimensions()
  // Kept stable for the memoized calendar: a new function would redraw the months. Days compare as
  // strings, since "YYYY-MM-DD" sorts by date, and those after today get no handler. Cells outside
  // the month stay as empty views of equal width, which keeps the weekdays in their columns.
  const renderDay = useCallback<RenderDayItem<DayMarking>>(
    ({ day, item }, { isWithinMonth }) =>
      isWithinMonth ? (
        <DayTile
          day={day}
          isToday={day === today}
          marking={item}
          onPress={day > today ? undefined : onDayPress}
        />
      ) : (
        <View style={{ flex: 1 }} />
      ),
    [today, onDayPress],
  )
  // Loading swaps only what is on the pages. The pager itself stays mounted, so the page the user
  // has moved to is kept when the days arrive.
  return (
    <PaginatedHorizontalScroll
      ref={ref}
      testID="cycleCalendar"
      values={months}
      width={width}
      initialIndex={initialScrollIndex}
      onPageChange={onPageChange}
      renderItem={({ item: month }) =>
        isLoading ? (
          <PlaceholderPage month={month} />
        ) : (
          <Calendar.Memo
            month={month}
            data={markedDates}
            renderDayItem={renderDay}
            hasTitle={false}
            style={{ marginHorizontal: 24 }}
          />
        )
      }
    />
  )
}
