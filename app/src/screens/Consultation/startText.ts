/*
 * Joins the capitalized day and the time, and adds a time zone in brackets only when
 * `getForeignZone` returns one.
 */
import { useTranslation } from "react-i18next"

import { getTimeText } from "@/domain/clockTime"
import { localDate } from "@/domain/dates"
import { getForeignZone } from "@/domain/practiceTime"
import { capitalize } from "@/domain/text"

/** The start of a consultation as text, in the user's time zone. */
export const useStartText = (start: Date | string) => {
  const { t } = useTranslation()
  const date = new Date(start)
  // An unreadable start gives an empty text instead of a formatted invalid date.
  if (Number.isNaN(date.getTime())) return ""
  const day = capitalize(localDate(date).format("ddd DD MMMM"))
  const zone = getForeignZone(date)
  const text = `${day} ${t("COMMON.TIME_AT", { time: getTimeText(date) })}`
  return zone ? `${text} (${zone})` : text
}
