/*
 * Gathers what a calendar shows on its days: pictograms, suggestion periods, key moments and the
 * labels handed in. Each is a map by day, memoized on its own, so that a changed list recomputes
 * its own map and the final join. The same maps also yield the words of each day, which keeps the
 * text in step with what is drawn. The results of useAgeLabels and usePregnancyWeeks have the
 * shape of `labels`.
 */
import { useCallback, useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { Appointment } from "@/api/calendar/appointments"
import type { EditorialDays } from "@/api/calendar/editorialDays"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { getDayText } from "@/domain/dates"
import { getTools } from "@/navigation/toolRegistry"
import { useLocale } from "@/store/localeHooks"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { usePreferredFirstWeekDay } from "@/trackers/home/MonthCalendar/usePreferredFirstWeekDay"

import type { ItemKind } from "../items/itemKinds"
import {
  getAgeLabels,
  getDayPictograms,
  getPregnancyWeeks,
  joinMarks,
  joinWords,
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

const CAPTIONS = "TOOLS.COMPONENTS.SPLIT_CALENDAR.CAPTIONS"

/** Names what a day's pictogram stands for: an appointment, a group of items, or a tool. */
const usePictogramNames = (kind: ItemKind) => {
  const { t } = useTranslation()
  return useCallback(
    (pictogram: PictogramName) => {
      // getDayPictograms gives this pictogram to appointments, so it's checked before the groups.
      if (pictogram === "Calendar") return t(`${CAPTIONS}.APPOINTMENT`)
      const group = kind.groups.find(({ picto }) => picto === pictogram)
      if (group) return t(`${kind.itemTexts}.SECTIONS.${group.name}`)
      // A pictogram that belongs to no group or tool gives undefined, which `join` later writes as
      // an empty text.
      const tool = getTools().find(tool => tool.pictogram === pictogram)
      return tool && t(tool.name)
    },
    [kind, t],
  )
}

/** What a calendar says of its days. Keep the lists the same, so that nothing is drawn in vain. */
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
  // Undefined makes getSuggestionPeriods leave periods whole. The preference is read in either
  // case, since hooks can't be called conditionally.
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
  // A key moment is marked on its first day only, even if it lasts longer.
  const hasKeyMoment = useMemo(
    () => new Map(keyMoments.map(({ start }) => [start, true])),
    [keyMoments],
  )
  const getName = usePictogramNames(kind)
  const { t } = useTranslation()
  return useMemo(() => {
    const { ageLabel = [], pregnancyWeek = [] } = labels ?? {}
    // The order of these lists is the order of the words: a day with an age and a key moment names
    // the age first. joinWords skips empty texts, so they leave no stray comma between lists.
    const words = joinWords([
      Array.from(ageLabel, ([day, age]) => [day, age?.words]),
      Array.from(pregnancyWeek, ([day, count]) => [day, t("COMMON.AMENORRHEA_WEEKS", { count })]),
      Array.from(pictograms, ([day, names]) => [day, names.map(getName).join(", ")]),
      Array.from(periods, ([day, list]) => [day, list?.map(({ label }) => label).join(", ")]),
      Array.from(hasKeyMoment, ([day]) => [day, t(`${CAPTIONS}.KEY_MOMENT`)]),
    ])
    // Each property name here becomes a field of the day's record, so it has to match
    // CalendarDayRecord.
    return joinMarks({ ...labels, pictograms, periods, hasKeyMoment, words })
  }, [labels, pictograms, periods, hasKeyMoment, getName, t])
}

/** The days on which a child turns a month or a year older. */
export const useAgeLabels = (birthDay: string, bounds: Span) => {
  const { t } = useTranslation()
  // The first text is the unit shown beside the number, the second goes into the day's words. The
  // object is memoized as a whole, because useDayMarks compares `labels` by identity.
  return useMemo(
    () => ({
      ageLabel: getAgeLabels(
        birthDay,
        bounds,
        (unit, count) => t(`CHILD_CALENDAR.AGE_LABEL.${unit}`, { count }),
        (unit, count) => t(`COMMON.VALUE.${unit}`, { count }),
      ),
    }),
    [birthDay, bounds, t],
  )
}

export const usePregnancyWeeks = (bounds: Span) => {
  const { start } = useSelectCurrentPregnancy()
  const { locale } = useLocale()
  // Without a start there are no weeks to mark, and the map is empty. The locale matters because
  // the number of marked weeks depends on it.
  return useMemo(
    () => ({ pregnancyWeek: start ? getPregnancyWeeks(start, locale, bounds) : new Map() }),
    [start, locale, bounds],
  )
}
