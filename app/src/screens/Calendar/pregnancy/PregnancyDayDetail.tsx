/*
 * Gathers what is recorded for one day of a pregnancy and hands it to the shared day view.
 * Symptoms and notes are read for that day alone, while appointments, editorial days, weighings
 * and contractions come as longer lists and are filtered here. Weighings and contraction sessions
 * aren't part of the recorded day but are passed as children, below their own condition.
 */
import { useTranslation } from "react-i18next"

import { isOnDay, useUserAppointmentList } from "@/api/calendar/appointments"
import { useUserCalendarNoteDay } from "@/api/calendar/calendarNotes"
import { isWithin, usePregnancyEditorialDays } from "@/api/calendar/editorialDays"
import { usePregnancySymptomListDay } from "@/api/calendar/pregnancySymptoms"
import { joinReadings } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { withDay } from "@/domain/clockTime"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

import { openAppointment } from "../../Appointments/openAppointment"
import { HistoryCard } from "../../Contractions/HistoryCard"
import { WeightRecap } from "../../PregnancyWeight/WeightRecap"
import { DayActions } from "../day/DayActions"
import { DayDetail } from "../day/DayDetail"
import type { RecordedDay } from "../day/TrackingTab"
import { joinNotes } from "../items/comments"
import { SYMPTOM_ITEMS } from "../items/itemKinds"
import type { Split } from "../split/useSplit"
import { getElapsedTimeLabel } from "./pregnancyDays"
import { useTrackedPregnancy } from "./useTrackedPregnancy"

export const PregnancyDayDetail = ({ split, day }: { split: Split; day: string }) => {
  const { t } = useTranslation()
  const { start, expectedEnd } = useSelectCurrentPregnancy()
  const symptoms = usePregnancySymptomListDay(day)
  const notes = useUserCalendarNoteDay(day)
  const appointments = useUserAppointmentList()
  const editorialDays = usePregnancyEditorialDays()
  const tracked = useTrackedPregnancy()
  // Weighings and sessions carry a single `day` and are matched exactly, whereas key moments and
  // suggestions go through isWithin, as they can last several days.
  const weighings = tracked.weighings.filter(weighing => weighing.day === day)
  const sessions = tracked.contractions.data.filter(session => session.day === day)

  // The items are an empty list until the symptoms are read, so `reading` is what tells a day
  // still loading from one without symptoms. It joins the readings of symptoms, notes,
  // appointments and tracked data; the editorial days aren't among them.
  const recorded: RecordedDay = {
    kind: SYMPTOM_ITEMS,
    items: symptoms.data ?? [],
    appointments: appointments.data.filter(appointment => isOnDay(appointment, day)),
    keyMoments: editorialDays.keyMoments.filter(moment => isWithin(moment, day)),
    note: joinNotes(notes.data),
    reading: joinReadings(symptoms, notes, appointments, tracked.reading),
  }
  const label = getElapsedTimeLabel({ day, start, expectedEnd }, t)

  // The label is optional, and without it no age is passed. `hasItems` looks at the symptoms
  // alone, so a day with just a note or an appointment counts as having none. The children depend
  // on a comparison rather than on the bare sum, because React Native can't render a 0 outside a
  // text.
  return (
    <DayDetail
      split={split}
      day={day}
      age={label ? { label, accent: "sea" } : undefined}
      recorded={recorded}
      suggestions={editorialDays.suggestions.filter(suggestion => isWithin(suggestion, day))}
      actions={
        <DayActions
          kind={recorded.kind}
          day={day}
          hasItems={recorded.items.length > 0}
          onEdit={() => openTool(JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN, { date: day })}
          onAddAppointment={() =>
            openAppointment({
              initialDate: withDay(Date.now(), day).valueOf(),
              userAppointmentOnly: true,
            })
          }
        />
      }
    >
      {weighings.length + sessions.length > 0 && (
        <Stack gap={8}>
          {weighings.map(weighing => (
            <WeightRecap key={weighing.id} item={weighing} />
          ))}
          {sessions.map(session => (
            <HistoryCard key={session.id} session={session} />
          ))}
        </Stack>
      )}
    </DayDetail>
  )
}
