import { useTranslation } from "react-i18next"

import { isOnDay, useChildAppointmentList } from "@/api/calendar/appointments"
import { useChildCalendarNoteDay } from "@/api/calendar/calendarNotes"
import { useChildCareEntryListDay } from "@/api/calendar/childCareEntries"
import { isWithin, useChildEditorialDays } from "@/api/calendar/editorialDays"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { withDay } from "@/domain/clockTime"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"
import { openTool } from "@/trackers/openTool"

import { openAppointment } from "../../Appointments/openAppointment"
import { DayActions } from "../day/DayActions"
import { DayDetail } from "../day/DayDetail"
import { SuggestionsTab } from "../day/SuggestionsTab"
import { isEmptyDay, type TrackedDay, TrackingTab } from "../day/TrackingTab"
import { joinNotes } from "../items/comments"
import { CARE_ITEMS } from "../items/itemKinds"
import type { Split } from "../split/useSplit"
import { useTrackedDay } from "./useTrackedDays"

const NOTHING: never[] = []

const useChildDay = (child: Kid, day: string) => {
  const items = useChildCareEntryListDay(child, day)
  const notes = useChildCalendarNoteDay(child, day)
  const appointments = useChildAppointmentList(child.id)
  const { suggestions, keyMoments } = useChildEditorialDays(child)
  const tracked: TrackedDay = {
    kind: CARE_ITEMS,
    items: items.data ?? NOTHING,
    appointments: appointments.data.filter(appointment => isOnDay(appointment, day)),
    keyMoments: keyMoments.filter(moment => isWithin(moment, day)),
    note: joinNotes(notes.data),
  }
  return {
    tracked,
    readings: [items, notes],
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
  const { tracked, readings, suggestions } = useChildDay(child, day)
  const trackers = useTrackedDay(child.id, day).filter(({ entries }) => entries.length > 0)
  const isEmpty = isEmptyDay(tracked) && trackers.length === 0
  const [items, notes] = readings

  return (
    <DayDetail
      split={split}
      day={day}
      age={
        day < child.birthDay
          ? undefined
          : {
              label: getAgeLabel({ birthDay: child.birthDay, t, referenceDate: day }),
              accent: "mandarin",
            }
      }
      firstTab={isEmpty && suggestions.length > 0 ? "suggestions" : "tracking"}
      tracking={
        <Loaded reading={items}>
          <Loaded reading={notes}>
            <TrackingTab {...tracked}>
              {trackers.length > 0 && (
                <Stack gap={8}>
                  {trackers.flatMap(({ tracker: { HistoryCard, openEntry }, entries }) =>
                    entries.map(entry => (
                      <HistoryCard key={entry.id} day={day} measure={entry} onPress={openEntry} />
                    )),
                  )}
                </Stack>
              )}
            </TrackingTab>
          </Loaded>
        </Loaded>
      }
      suggestions={<SuggestionsTab suggestions={suggestions} />}
      actions={
        <DayActions
          day={day}
          hasItems={tracked.items.length > 0}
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
    />
  )
}
