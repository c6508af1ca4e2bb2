import type { TFunction } from "i18next"

import { getDayText, localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

const MORNING = 9

/** The instant that the service expects for a reminder on a day. */
export const toReminder = (day: string) => localDate(day).hour(MORNING).toISOString()

export const getTomorrow = () => getDayText(localDate().add(1, "day"))

/** The first day for a reminder: today only before the time at which they are sent. */
export const getFirstReminderDay = () =>
  localDate().hour() < MORNING ? getDayText() : getTomorrow()

/** "Today 09:00", "Monday 09:00" */
export const formatDate = (date: string, t: TFunction) => {
  const time = localDate(date)
  const day = getDayText(date)
  const name =
    day === getDayText()
      ? t("COMMON.TODAY")
      : day === getTomorrow()
        ? t("COMMON.TOMORROW")
        : capitalize(time.format("dddd"))
  return `${name} ${time.format("HH:mm")}`
}
