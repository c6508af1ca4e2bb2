import { useUserAppointmentList } from "@/api/calendar/appointments"
import { usePregnancySymptomList } from "@/api/calendar/pregnancySymptoms"
import { getDayText, localDate } from "@/domain/dates"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { createTool } from "../../Tools/createTool"
import { isToolStale } from "../../Tools/staleness"
import { PregnancyCalendarWidget } from "./PregnancyCalendarWidget"

/** Days after the last appointment for which the calendar still stands among the cards. */
const DAYS_AFTER_APPOINTMENT = 3

export default createTool<true>({
  useData: () => {
    const { active } = useSelectCurrentPregnancy()
    const symptoms = usePregnancySymptomList()
    const appointments = useUserAppointmentList()
    const last = appointments.data.at(-1)
    const hasAppointment =
      last && localDate().diff(getDayText(last.start), "day") <= DAYS_AFTER_APPOINTMENT
    const isUsed =
      active || hasAppointment || !isToolStale("user-calendar", symptoms.data.at(0)?.date)
    if (isUsed) return true
    return symptoms.isLoading || appointments.isLoading ? null : undefined
  },
  Card: PregnancyCalendarWidget,
})
