import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { Appointment } from "@/api/calendar/appointments"
import type { EditorialDays } from "@/api/calendar/editorialDays"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { getDayText } from "@/domain/dates"
import { useLocale } from "@/store/localeHooks"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { usePreferredFirstWeekDay } from "@/trackers/home/MonthCalendar/usePreferredFirstWeekDay"

import type { ItemKind } from "../items/itemKinds"
import {
  getAgeLabels,
  getDayPictograms,
  getPregnancyWeeks,
  joinMarks,
  type MarkMaps,
} from "./dayMarks"
import { getSuggestionPeriods, type Span } from "./suggestionPeriods"

interface MarkedDays {
  kind: ItemKind
  items: readonly { date: string; symptom: string }[]
  appointments: readonly Appointment[]
  editorialDays: EditorialDays
  /** Pass the same object each time. */
  bounds: Span
  /** Set for a single row of days, where periods aren't split. */
  isStrip?: boolean
  trackerDays?: readonly { picto: PictogramName; days: readonly string[] }[]
  /** Marks that only this calendar has, by day. */
  labels?: Pick<MarkMaps, "ageLabel" | "pregnancyWeek">
}

/** The marks of a calendar's days. Pass the same lists each time, to avoid needless renders. */
export const useDayMarks = ({
  kind,
  items,
  appointments,
  editorialDays: { suggestions, keyMoments },
  bounds,
  isStrip,
  trackerDays,
  labels,
}: MarkedDays) => {
  const weekStart = usePreferredFirstWeekDay()
  const firstWeekDay = isStrip ? undefined : weekStart
  const pictograms = useMemo(
    () =>
      getDayPictograms({
        appointmentDays: appointments.map(({ start }) => getDayText(start)),
        items,
        kind,
        trackerDays,
      }),
    [appointments, items, kind, trackerDays],
  )
  const periods = useMemo(
    () => getSuggestionPeriods({ suggestions, bounds, firstWeekDay }),
    [suggestions, bounds, firstWeekDay],
  )
  const hasKeyMoment = useMemo(
    () => new Map(keyMoments.map(({ start }) => [start, true])),
    [keyMoments],
  )
  return useMemo(
    () => joinMarks({ ...labels, pictograms, periods, hasKeyMoment }),
    [labels, pictograms, periods, hasKeyMoment],
  )
}

/** The days on which a child turns a month or a year older. */
export const useAgeLabels = (birthDay: string, bounds: Span) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHILD_CALENDAR.AGE_LABEL" })
  return useMemo(
    () => ({ ageLabel: getAgeLabels(birthDay, bounds, (unit, count) => t(unit, { count })) }),
    [birthDay, bounds, t],
  )
}

export const usePregnancyWeeks = (bounds: Span) => {
  const { start } = useSelectCurrentPregnancy()
  const { locale } = useLocale()
  return useMemo(
    () => ({ pregnancyWeek: start ? getPregnancyWeeks(start, locale, bounds) : new Map() }),
    [start, locale, bounds],
  )
}
