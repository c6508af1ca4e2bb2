import { useTranslation } from "react-i18next"

import { isOnDay, useUserAppointmentList } from "@/api/calendar/appointments"
import { useUserCalendarNoteDay } from "@/api/calendar/calendarNotes"
import { isWithin, usePregnancyEditorialDays } from "@/api/calendar/editorialDays"
import { usePregnancySymptomListDay } from "@/api/calendar/pregnancySymptoms"
import { Loaded } from "@/design/Loaded"
import { withDay } from "@/domain/clockTime"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

import { openAppointment } from "../../Appointments/openAppointment"
import { DayActions } from "../day/DayActions"
import { DayDetail } from "../day/DayDetail"
import { SuggestionsTab } from "../day/SuggestionsTab"
import { isEmptyDay, type TrackedDay, TrackingTab } from "../day/TrackingTab"
import { joinNotes } from "../items/comments"
import { SYMPTOM_ITEMS } from "../items/itemKinds"
import type { Split } from "../split/useSplit"
import { getElapsedTimeLabel } from "./pregnancyDays"

/** A day of the pregnant user. */
export const PregnancyDayDetail = ({ split, day }: { split: Split; day: string }) => {
  const { t } = useTranslation()
  const { start, expectedEnd } = useSelectCurrentPregnancy()
  const symptoms = usePregnancySymptomListDay(day)
  const notes = useUserCalendarNoteDay(day)
  const appointments = useUserAppointmentList()
  const editorialDays = usePregnancyEditorialDays()

  const tracked: TrackedDay = {
    kind: SYMPTOM_ITEMS,
    items: symptoms.data ?? [],
    appointments: appointments.data.filter(appointment => isOnDay(appointment, day)),
    keyMoments: editorialDays.keyMoments.filter(moment => isWithin(moment, day)),
    note: joinNotes(notes.data),
  }
  const suggestions = editorialDays.suggestions.filter(suggestion => isWithin(suggestion, day))
  const label = getElapsedTimeLabel({ day, start, expectedEnd }, t)

  return (
    <DayDetail
      split={split}
      day={day}
      age={label ? { label, accent: "sea" } : undefined}
      firstTab={isEmptyDay(tracked) && suggestions.length > 0 ? "suggestions" : "tracking"}
      tracking={
        <Loaded reading={symptoms}>
          <Loaded reading={notes}>
            <TrackingTab {...tracked} />
          </Loaded>
        </Loaded>
      }
      suggestions={<SuggestionsTab suggestions={suggestions} />}
      actions={
        <DayActions
          day={day}
          hasItems={tracked.items.length > 0}
          onEdit={() => openTool(JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN, { date: day })}
          onAddAppointment={() =>
            openAppointment({
              initialDate: withDay(Date.now(), day).valueOf(),
              userAppointmentOnly: true,
            })
          }
        />
      }
    />
  )
}
