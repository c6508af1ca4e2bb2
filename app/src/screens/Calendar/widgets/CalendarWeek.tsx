import { type ComponentType, useMemo } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { addDays } from "@/domain/calendarDays"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import type { SplitCalendarDayItemProps } from "@/trackers/home/MonthCalendar/SplitCalendarDayItem"

import type { CalendarDayRecord, DayMarks } from "../marks/dayMarks"

const GAP = 2
const OFFSETS = [-3, -2, -1, 0, 1, 2, 3]

/** The width inside a card with the usual margins. */
const WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 64

/** Seven days with today in their middle. */
export const getDays = (today: string) => OFFSETS.map(offset => addDays(today, offset))

export const useWeekBounds = () => {
  const today = useRefreshEveryDay()
  return useMemo(() => ({ start: addDays(today, -3), end: addDays(today, 3) }), [today])
}

interface CalendarWeekProps {
  /** The component of a day in this calendar. */
  DayItem: ComponentType<SplitCalendarDayItemProps & CalendarDayRecord>
  marks: DayMarks
  selectedDay?: string
  onDayPress?: (day: string) => void
  /** Shows dashes in place of dates. */
  isPlaceholder?: boolean
  width?: number
  /** The style of a day. */
  style?: StyleProp<ViewStyle>
}

/** The days around today in one row. */
export const CalendarWeek = ({
  DayItem,
  marks,
  selectedDay,
  width = WIDTH,
  ...cell
}: CalendarWeekProps) => {
  const today = useRefreshEveryDay()
  return (
    <Stack.Row gap={GAP} width={width} aria-hidden={cell.isPlaceholder}>
      {getDays(today).map(day => (
        <DayItem
          key={day}
          {...marks[day]}
          {...cell}
          day={day}
          width={(width - 6 * GAP) / 7}
          isToday={day === today}
          selected={day === selectedDay}
        />
      ))}
    </Stack.Row>
  )
}
