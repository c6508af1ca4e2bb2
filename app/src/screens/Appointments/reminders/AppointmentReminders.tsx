import { useEffect } from "react"
import { useTranslation } from "react-i18next"

import { useAppointmentList } from "@/api/calendar/appointments"
import { useAppStore } from "@/store/hooks"
import { appointmentReminderCreators } from "@/store/slices/appointmentReminders"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { getReminders, getTimes } from "./getReminders"
import { keepReminders } from "./keepReminders"

/**
 * Keeps the phone's reminders in step with the family's appointments, whoever has made, moved or
 * deleted them.
 */
const AppointmentReminders = () => {
  const { t } = useTranslation()
  const { data, isSuccess } = useAppointmentList()
  const today = useRefreshEveryDay()
  const store = useAppStore()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new day has room for later reminders
  useEffect(() => {
    if (!isSuccess) return
    const known = store.getState().appointmentReminders
    const reminders = getReminders(data, t, { known })
    void keepReminders(reminders, t(CHANNEL_NAME))
    store.dispatch(appointmentReminderCreators.setTimes(getTimes(data, reminders, known)))
  }, [data, isSuccess, t, today])
  // Removes the reminders when the session ends.
  useEffect(() => () => void keepReminders([], ""), [])
  return null
}

const CHANNEL_NAME = "TOOLS.COMPONENTS.SPLIT_CALENDAR.CAPTIONS.APPOINTMENT"

export default AppointmentReminders
