import { useUserAppointmentList } from "@/api/calendar/appointments"
import { usePregnancySymptomList } from "@/api/calendar/pregnancySymptoms"
import { getDayText, localDate } from "@/domain/dates"
import { isInUse } from "@/navigation/toolRegistry"
import { useIsAfterLoss, useSelectCurrentPregnancy } from "@/store/slices/user"

import { createToolCard } from "../../Tools/toolCard"
import { PREGNANCY_CALENDAR_TOOL } from "../register"
import { PregnancyCalendarWidget } from "./PregnancyCalendarWidget"

/** How many days after the last appointment the calendar keeps its card. */
const DAYS_AFTER_APPOINTMENT = 3

export const pregnancyCalendarCard = createToolCard<true>({
  useData: () => {
    const { active } = useSelectCurrentPregnancy()
    const isAfterLoss = useIsAfterLoss()
    const symptoms = usePregnancySymptomList()
    const appointments = useUserAppointmentList()
    const last = appointments.data.at(-1)
    const hasAppointment =
      last && localDate().diff(getDayText(last.start), "day") <= DAYS_AFTER_APPOINTMENT
    // After a loss only an appointment keeps the calendar there: it can be a follow-up.
    const symptomDays = isAfterLoss ? [] : symptoms.data.map(({ date }) => date)
    if (active || hasAppointment || isInUse(PREGNANCY_CALENDAR_TOOL, symptomDays)) return true
    return symptoms.isLoading || appointments.isLoading ? null : undefined
  },
  Card: PregnancyCalendarWidget,
})
