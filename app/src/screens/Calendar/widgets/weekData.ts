/*
 * Gathers what the week strips and calendar cards show, with one hook for a child and one for the
 * pregnancy. Each reads its lists and derives the marks from them for the days around today. The
 * bounds apply to the marks alone: items and appointments are returned in full, and the card
 * filters them by day.
 */
import {
  type Appointment,
  useChildAppointmentList,
  useUserAppointmentList,
} from "@/api/calendar/appointments"
import { useChildCareEntryList } from "@/api/calendar/childCareEntries"
import { useChildEditorialDays, usePregnancyEditorialDays } from "@/api/calendar/editorialDays"
import { usePregnancySymptomList } from "@/api/calendar/pregnancySymptoms"
import type { Kid } from "@/domain/user"

import { CARE_ITEMS, SYMPTOM_ITEMS } from "../items/itemKinds"
import type { DayMarks } from "../marks/dayMarks"
import { useDayMarks, usePregnancyWeeks } from "../marks/useDayMarks"
import { useWeekBounds } from "./CalendarWeek"

/** What the days around today hold. */
export interface CalendarWeekData {
  /**
   * These are care entries for a child and symptoms for the pregnancy; both name their content
   * symptom.
   */
  items: readonly { id: number; date: string; symptom: string }[]
  appointments: readonly Appointment[]
  marks: DayMarks
}

/**
 * Takes a whole child, not just an id, because the entries and editorial days are read with it.
 */
export const useChildWeek = (child: Kid): CalendarWeekData => {
  const items = useChildCareEntryList(child).data
  const appointments = useChildAppointmentList(child.id).data
  const marks = useDayMarks({
    kind: CARE_ITEMS,
    items,
    appointments,
    editorialDays: useChildEditorialDays(child),
    bounds: useWeekBounds(),
    isStrip: true,
  })
  return { items, appointments, marks }
}

export const usePregnancyWeek = (): CalendarWeekData => {
  const items = usePregnancySymptomList().data
  const appointments = useUserAppointmentList().data
  // Kept in a variable because the week labels and the marks must cover the same days.
  const bounds = useWeekBounds()
  const marks = useDayMarks({
    kind: SYMPTOM_ITEMS,
    items,
    appointments,
    editorialDays: usePregnancyEditorialDays(),
    labels: usePregnancyWeeks(bounds),
    bounds,
    isStrip: true,
  })
  return { items, appointments, marks }
}
