/*
 * Draws the months of a child's calendar with marks for all that was recorded, and offers to add
 * events. Scrolling drives the loading in two ways: the oldest month seen is handed to
 * `useReadBack` with the paged lists, while the months at rest in view select the tracker queries.
 * `useDayMarks` merges the results into the marks, which `SplitCalendar` shows under a header of
 * child chips. The add button opens a sheet kept beside the calendar.
 */
import { memo, useCallback, useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { useChildAppointmentList } from "@/api/calendar/appointments"
import { useChildCalendarNoteList } from "@/api/calendar/calendarNotes"
import { useChildCareEntryList } from "@/api/calendar/childCareEntries"
import { useChildEditorialDays } from "@/api/calendar/editorialDays"
import type { Kid } from "@/domain/user"
import { CalendarList } from "@/trackers/home/MonthCalendar/CalendarList"
import { ChildCalendarDayItem } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"

import { AddEventBottomSheet } from "../AddEventBottomSheet"
import { CARE_ITEMS } from "../items/itemKinds"
import { useAgeLabels, useDayMarks } from "../marks/useDayMarks"
import { SplitCalendar } from "../split/SplitCalendar"
import type { Split } from "../split/useSplit"
import { useCalendarRange } from "../useCalendarRange"
import { useReadBack } from "../useReadBack"
import { ChildChipList } from "./ChildChipList"
import { useMeasuredDays } from "./useMeasuredDays"
import { useMonthsInView } from "./useMonthsInView"
import { useTrackedMonths } from "./useTrackedDays"

const MONTHS_AHEAD = 24

/** The data for the months of a child's calendar. */
const useChildMonths = (child: Kid) => {
  // The same bounds go to the age labels and the marks, so both cover the same range.
  const { months, bounds } = useCalendarRange(MONTHS_AHEAD)
  const { oldestMonth, onViewableItemsChanged: onSeen } = CalendarList.useSeenMonths()
  const { months: inView, onViewableItemsChanged: onView } = useMonthsInView()
  const entries = useChildCareEntryList(child)
  const appointments = useChildAppointmentList(child.id)
  // The notes are read here just to take part in the reading back; they add no marks of their own
  // below.
  useReadBack(oldestMonth, [entries, appointments, useChildCalendarNoteList(child)])
  const measured = useMeasuredDays(child).days
  // Each tracker gets one query per month in view, so two visible months mean two queries per
  // tracker.
  const tracked = useTrackedMonths(child.id, inView)

  const data = useDayMarks({
    kind: CARE_ITEMS,
    items: entries.data,
    appointments: appointments.data,
    editorialDays: useChildEditorialDays(child),
    // Rare entries come first, as a cell has room for two.
    trackerDays: useMemo(() => [...measured, ...tracked], [measured, tracked]),
    labels: useAgeLabels(child.birthDay, bounds),
    bounds,
  })
  // The list accepts a single handler, so one function feeds both trackers of scrolling. It stays
  // stable as long as they do, which matters because React Native's lists don't support changing
  // this handler while mounted.
  const onViewableItemsChanged: typeof onSeen = useCallback(
    change => {
      onSeen(change)
      onView(change)
    },
    [onSeen, onView],
  )
  // The data and the handler come after the spread, so they win over fields of the same name in
  // `months`.
  return { ...months, data, onViewableItemsChanged }
}

interface ChildMonthsProps {
  split: Split
  child: Kid
  onSelectChild: (child: Kid) => void
  selectedDay: string
  onDayPress: (day: string) => void
}

/**
 * Memoized so that changes in the lower page don't redraw the months, as long as the props keep
 * their identity.
 */
export const ChildMonths = memo(
  ({ split, child, onSelectChild, selectedDay, onDayPress }: ChildMonthsProps) => {
    const { t } = useTranslation()
    const months = useChildMonths(child)
    const [isAdding, setIsAdding] = useState(false)
    // The negative margin of the chips and their equal padding cancel out: the first chip lines up
    // with the rest, yet the row can scroll to the edges.
    return (
      <>
        <SplitCalendar
          {...months}
          testID="childCalendar"
          split={split}
          title={t("CHILD_CALENDAR.NAME")}
          header={
            <ChildChipList
              selectedChild={child}
              onSelectChild={onSelectChild}
              keepOnSingleChild
              style={{ marginHorizontal: -16 }}
              contentContainerStyle={{ paddingHorizontal: 16 }}
            />
          }
          DayItem={ChildCalendarDayItem.Memo}
          selectedDay={selectedDay}
          onDayPress={onDayPress}
          onAddPress={() => setIsAdding(true)}
        />
        <AddEventBottomSheet
          childId={child.id}
          isVisible={isAdding}
          onClose={() => setIsAdding(false)}
        />
      </>
    )
  },
)
