/*
 * Draws a day's cell in the pregnancy calendar, with the week as its top label. `Memo` is the
 * variant that skips a redraw while isSameCell finds the props equal.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import { isSameCell } from "@/trackers/home/MonthCalendar/isSameCell"
import {
  SplitCalendarDayItem,
  type SplitCalendarDayItemProps,
} from "@/trackers/home/MonthCalendar/SplitCalendarDayItem"

type PregnancyCalendarDayItemProps = SplitCalendarDayItemProps & {
  /** The week of amenorrhea that begins on this day. */
  pregnancyWeek?: number
}

const DayItem = ({ pregnancyWeek, ...cell }: PregnancyCalendarDayItemProps) => {
  const { t } = useTranslation()
  // The empty count leaves the number out of the unit, as topLabel already shows it.
  return (
    <SplitCalendarDayItem
      topLabel={pregnancyWeek}
      topUnit={t("COMMON.AMENORRHEA_WEEKS_SHORT", { count: "" as unknown as number })}
      topLabelAccent="sea"
      pictogramAccent="lilac"
      selectedAccent="lilac"
      {...cell}
    />
  )
}

export const PregnancyCalendarDayItem = Object.assign(DayItem, {
  Memo: memo(DayItem, isSameCell),
})
