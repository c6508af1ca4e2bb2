/*
 * Shows the current month and those before it, and turns a press on a day into a new set of marks.
 * The parent owns the marks: a press computes the next set from the current one and hands it to
 * onChange, or shows an error text. Much of the code keeps functions the same between renders, so
 * that a change redraws only the cells it touches.
 */
import { useCallback, useMemo, useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { usePopup } from "@/design/overlays/Popup"
import { addMonths, getMonthFromDay } from "@/domain/calendarDays"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { CalendarList, type CalendarListProps } from "@/trackers/home/MonthCalendar/CalendarList"
import type { RenderDayItem } from "@/trackers/home/MonthCalendar/CalendarMonthItem"

import { AddCycleCalendarCell } from "./AddCycleCalendarCell"
import { type MarkError, type MarkedDates, updateMultiMarkedDates } from "./markedDates"

/**
 * Together with the current month this makes ten: in March 2024 the list starts at June 2023.
 */
const EARLIER_MONTHS = 9
/**
 * Also the default bleed. The negative margin widens the list to the edges of a parent with 16
 * points of padding, and the same padding inside brings the days back in line with the rest.
 */
const PADDING = 16

/**
 * The Record type requires a text for each MarkError, so a new kind of error doesn't compile
 * without one.
 */
const ERRORS: Record<MarkError, string> = {
  invalidStartDate: "INVALID_START",
  closeToOtherMenstruations: "CLOSE_TO_OTHER_MENSTRUATIONS",
  invalidNewDate: "INVALID_NEW_DATE",
}

const useMarkedDatesErrorHandler = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.ERRORS" })
  const displayText = usePopup()
  return (error: MarkError) => displayText(t(ERRORS[error]), "error")
}

const useAddCycleCalendarBounds = (today: string) => {
  const maxMonth = getMonthFromDay(today)
  // Depends on the month rather than the day, so the bounds are worked out again only when a new
  // month begins.
  return useMemo(() => ({ minMonth: addMonths(maxMonth, -EARLIER_MONTHS), maxMonth }), [maxMonth])
}

type PeriodCalendarProps = Pick<CalendarListProps<unknown>, "onViewableItemsChanged"> & {
  markedDates: MarkedDates
  onChange: (markedDates: MarkedDates) => void
  /** How many days a new period gets. */
  periodLength: number
  /** Return false to handle the press instead of the calendar. */
  canMark?: () => boolean
  isDayDisabled?: (day: string) => boolean
  /** How far it reaches beyond the sides of its parent. */
  bleed?: number
}

/**
 * Defined once outside the component. A default written inline would be a new function on each
 * render, and renderDay would change with it.
 */
const isNever = () => false

/** The latest months, on whose days periods are marked. */
export const PeriodCalendar = ({
  markedDates,
  onChange,
  periodLength,
  canMark,
  isDayDisabled = isNever,
  bleed = PADDING,
  ...list
}: PeriodCalendarProps) => {
  const today = useRefreshEveryDay()
  const onError = useMarkedDatesErrorHandler()

  const pressDay = (pressedDate: string) => {
    // Only an explicit false stops the press. Without canMark the result is undefined, and marking
    // goes on.
    if (canMark?.() === false) return
    // The length of a period in days, under the name that updateMultiMarkedDates takes it by.
    const meanCycleDuration = periodLength
    const marks = updateMultiMarkedDates({ pressedDate, meanCycleDuration, markedDates, onError })
    // Without a result the present marks stay as they are.
    if (marks) onChange(marks)
  }
  // The cells are drawn anew only for a new function.
  const latestPress = useRef(pressDay)
  // Renewed on each render, so the unchanging onDayPress below always reaches the current marks.
  // With a pressDay kept from the first render, a second press would start from the old marks and
  // lose the first.
  latestPress.current = pressDay
  const [onDayPress] = useState(() => (day: string) => latestPress.current(day))

  // Changes only with the date or the disabled days. Days after today can't be pressed, which the
  // comparison of day texts decides.
  const renderDay = useCallback<RenderDayItem<NonNullable<MarkedDates[string]>>>(
    ({ day, item }, { isToday, isWithinMonth }) => (
      <AddCycleCalendarCell.Memo
        day={day}
        isToday={isToday}
        isWithinMonth={isWithinMonth}
        mark={item?.mark}
        disabled={day > today || isDayDisabled(day)}
        onDayPress={onDayPress}
      />
    ),
    [today, isDayDisabled, onDayPress],
  )
  return (
    <CalendarList.Memo
      {...list}
      {...useAddCycleCalendarBounds(today)}
      data={markedDates}
      renderDayItem={renderDay}
      dayItemHeight={AddCycleCalendarCell.height}
      showsVerticalScrollIndicator={false}
      style={{ flex: 1, marginHorizontal: -bleed }}
      contentContainerStyle={{ paddingHorizontal: PADDING }}
    />
  )
}
