/*
 * Gathers what is known of a child's day and hands it to the shared day layout. `useChildDay`
 * reads care entries, notes, appointments, editorial days, trackers and measures, then narrows
 * them to the day. The component adds the age, the actions for the day and the cards of tracker
 * entries, which open their own editors when pressed.
 */
import { useTranslation } from "react-i18next"

import { isOnDay, useChildAppointmentList } from "@/api/calendar/appointments"
import { useChildCalendarNoteDay } from "@/api/calendar/calendarNotes"
import { useChildCareEntryListDay } from "@/api/calendar/childCareEntries"
import { isWithin, useChildEditorialDays } from "@/api/calendar/editorialDays"
import { joinReadings } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { withDay } from "@/domain/clockTime"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"
import { openTool } from "@/trackers/openTool"

import { openAppointment } from "../../Appointments/openAppointment"
import { DayActions } from "../day/DayActions"
import { DayDetail } from "../day/DayDetail"
import type { RecordedDay } from "../day/TrackingTab"
import { joinNotes } from "../items/comments"
import { CARE_ITEMS } from "../items/itemKinds"
import type { Split } from "../split/useSplit"
import { DayMeasures } from "./DayMeasures"
import { useMeasuredDays } from "./useMeasuredDays"
import { useTrackedDay } from "./useTrackedDays"

const useChildDay = (child: Kid, day: string) => {
  const items = useChildCareEntryListDay(child, day)
  const notes = useChildCalendarNoteDay(child, day)
  const appointments = useChildAppointmentList(child.id)
  const { suggestions, keyMoments } = useChildEditorialDays(child)
  const { trackers, reading } = useTrackedDay(child.id, day)
  const measured = useMeasuredDays(child)
  // The joined reading covers the trackers and measures as well as the items, so the tab gets one
  // loading state for all of them. Editorial days aren't part of it.
  const recorded: RecordedDay = {
    kind: CARE_ITEMS,
    items: items.data ?? [],
    appointments: appointments.data.filter(appointment => isOnDay(appointment, day)),
    keyMoments: keyMoments.filter(moment => isWithin(moment, day)),
    note: joinNotes(notes.data),
    reading: joinReadings(items, notes, appointments, reading, measured.reading),
  }
  // A day counts as tracked if a tracker has an entry for it or if the child was measured or
  // tasted something then.
  return {
    recorded,
    trackers,
    isTracked:
      trackers.some(({ entries }) => entries.length > 0) ||
      measured.days.some(({ days }) => days.includes(day)),
    suggestions: suggestions.filter(suggestion => isWithin(suggestion, day)),
  }
}

interface ChildDayDetailProps {
  split: Split
  child: Kid
  day: string
}

/** A day of a child, with all that the trackers have of it. */
export const ChildDayDetail = ({ split, child, day }: ChildDayDetailProps) => {
  const { t } = useTranslation()
  const { recorded, trackers, isTracked, suggestions } = useChildDay(child, day)
  const { birthDay } = child
  // The day of birth itself gets an age. For earlier days this is false, and the detail then shows
  // no tag.
  const age = day >= birthDay && getAgeLabel({ birthDay, t, referenceDate: day })

  // `isTracked` must yield false rather than an empty stack: `DayDetail` takes truthy children as
  // content, so an empty stack would keep a bare day from opening on its suggestions. The edit
  // button's wording depends on care items alone, so a day with just a feed still says "add".
  return (
    <DayDetail
      split={split}
      day={day}
      age={age ? { label: age, accent: "mandarin" } : undefined}
      recorded={recorded}
      suggestions={suggestions}
      actions={
        <DayActions
          kind={recorded.kind}
          day={day}
          hasItems={recorded.items.length > 0}
          onEdit={() =>
            openTool(JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN, { day, childId: child.id })
          }
          onAddAppointment={() =>
            openAppointment({
              initialDate: withDay(Date.now(), day).valueOf(),
              targetChildId: child.id,
            })
          }
        />
      }
    >
      {isTracked && (
        <Stack gap={8}>
          <DayMeasures child={child} day={day} />
          {trackers.flatMap(({ tracker: { HistoryCard, openEntry }, entries }) =>
            entries.map(entry => (
              <HistoryCard key={entry.id} day={day} measure={entry} onPress={openEntry} />
            )),
          )}
        </Stack>
      )}
    </DayDetail>
  )
}
