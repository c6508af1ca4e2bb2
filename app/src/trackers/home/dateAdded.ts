import type { TFunction } from "i18next"

import { addDays } from "@/domain/calendarDays"
import { type DateInput, getDayText, localDate } from "@/domain/dates"

/** How long ago a day was: "Today", "Yesterday", "3 days ago". */
export const formatDayAdded = (date: DateInput, t: TFunction) => {
  const today = getDayText()
  const day = getDayText(date)
  if (day === today) return t("COMMON.TODAY")
  if (day === addDays(today, -1)) return t("COMMON.YESTERDAY")
  return localDate(day).from(localDate(today))
}

/** The same of a moment: today's have their time, "at 07:05". */
export const formatDateAdded = (date: DateInput, t: TFunction) =>
  getDayText(date) === getDayText()
    ? t("COMMON.TIME_AT", { time: localDate(date).format("HH:mm") })
    : formatDayAdded(date, t)
