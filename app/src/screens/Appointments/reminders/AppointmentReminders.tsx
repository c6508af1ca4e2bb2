import { useEffect } from "react"
import { useTranslation } from "react-i18next"

import { useAppointmentList } from "@/api/calendar/appointments"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { getReminders } from "./getReminders"
import { keepReminders } from "./keepReminders"

/**
 * Keeps the phone's reminders in step with the family's appointments, whoever has made, moved or
 * deleted them.
 */
const AppointmentReminders = () => {
  const { t } = useTranslation()
  const { data, isSuccess } = useAppointmentList()
  const today = useRefreshEveryDay()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new day has room for later reminders
  useEffect(() => {
    if (isSuccess) void keepReminders(getReminders(data, t), t(CHANNEL_NAME))
  }, [data, isSuccess, t, today])
  // Removes the reminders when the session ends.
  useEffect(() => () => void keepReminders([], ""), [])
  return null
}

const CHANNEL_NAME = "TOOLS.COMPONENTS.SPLIT_CALENDAR.CAPTIONS.APPOINTMENT"

export default AppointmentReminders
