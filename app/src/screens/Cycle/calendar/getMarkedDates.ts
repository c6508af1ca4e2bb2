import type { CycleSymptomEntry } from "@/api/cycleSymptoms"
import {
  FERTILITY_BASE_COLOR,
  FERTILITY_PREDICTION_COLOR,
  MENSTRUATION_BASE_COLOR,
  MENSTRUATION_PREDICTION_COLOR,
} from "@/design/cycleColors"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { addDays, differenceInDays } from "@/domain/calendarDays"
import { type CyclePreferences, CyclePreferencesMode } from "@/domain/cycle"
import { type CycleSpan, getFertileDays, type PastCycle } from "@/domain/cycleDays"
import type { CycleOutlook } from "@/domain/cycleOutlook"
import { type CycleSymptomGroupKey, getSymptomCategory } from "@/domain/cycleSymptoms"
import { getDayText } from "@/domain/dates"

/** The part of a line that lies on one day. */
export interface PeriodLine {
  /** Empty where the line above or below only needs its place kept. */
  color: string
  title: "start" | "end" | ""
}

/** What the calendar draws on a day. */
export interface DayMarking {
  /** The day's number within its cycle, from 1. */
  cycleDay?: number
  /** From top to bottom. */
  periods?: PeriodLine[]
  /** The day of the ovulation. */
  selected?: boolean
  /** `count` tells how many there are in all. */
  symptoms?: { icons: PictogramName[]; count: number }
}

export type MarkedDates = Record<string, DayMarking | undefined>

export const ICON_NUMBER_THRESHOLD = 2

/** In the order in which they are shown. */
const PICTOGRAMS: Record<CycleSymptomGroupKey, PictogramName> = {
  TEST: "PregnancyTest",
  MENSTRUATION_FLOW: "Drop",
  PAIN: "Lightning",
  SEXUAL_RELATIONS: "Heart",
  EMOTIONS: "Emotions",
  SYMPTOMS: "Target",
  VAGINAL_DISCHARGE: "Droplets",
  NOTES: "List",
}
const GROUPS = Object.keys(PICTOGRAMS) as CycleSymptomGroupKey[]

const createMarks = () => {
  const markedDates: MarkedDates = {}
  const mark = (day: string): DayMarking => {
    const marking = markedDates[day] ?? {}
    markedDates[day] = marking
    return marking
  }
  const addLine = (start: string, length: number, color: string) => {
    let isSecond = false
    for (let at = 0; at < length; at++) {
      const marking = mark(addDays(start, at))
      const periods = marking.periods ?? []
      marking.periods = periods
      // A line that has once had to go below another one stays there.
      if (periods.length > 0) isSecond = true
      else if (isSecond) periods.push({ color: "", title: "" })
      const title = at === 0 ? "start" : at === length - 1 ? "end" : ""
      periods.push({ color, title })
    }
  }
  return { markedDates, mark, addLine }
}

const getSymptomMarks = (symptoms: readonly CycleSymptomEntry[]) => {
  const groups = new Map<string, Set<CycleSymptomGroupKey>>()
  for (const { date, symptom } of symptoms) {
    const known = groups.get(date) ?? new Set()
    groups.set(date, known.add(getSymptomCategory(symptom)))
  }
  return [...groups].map(([day, known]) => {
    const icons = GROUPS.filter(group => known.has(group)).map(group => PICTOGRAMS[group])
    return { day, icons: icons.slice(0, ICON_NUMBER_THRESHOLD), count: icons.length }
  })
}

interface MarkedDatesOptions {
  /** Newest first. */
  cycleData?: readonly PastCycle[]
  symptoms: readonly CycleSymptomEntry[]
  preferences?: CyclePreferences | null
  /** What is foretold from the newest cycle. */
  outlook: Pick<CycleOutlook, "running" | "expected">
  today?: string
}

/** All that the calendar shows, by day. */
export const getMarkedDates = ({
  cycleData = [],
  symptoms,
  preferences,
  outlook: { running, expected },
  today = getDayText(),
}: MarkedDatesOptions) => {
  const { markedDates, mark, addLine } = createMarks()
  const isPredicted = preferences?.mode === CyclePreferencesMode.PREDICTION

  for (const { day, icons, count } of getSymptomMarks(symptoms))
    mark(day).symptoms = { icons, count }

  cycleData.forEach(({ startDate, durationInDay, hasPregnancy }, index) => {
    const isRunning = index === 0 && !hasPregnancy
    const days = isRunning ? differenceInDays(startDate, today) + 1 : 0
    for (let at = 0; at < Math.max(durationInDay, days); at++)
      mark(addDays(startDate, at)).cycleDay = at + 1
  })

  const addFertileDays = (cycle: CycleSpan, color: string) => {
    const { start, length, ovulation } = getFertileDays(cycle)
    if (ovulation) mark(ovulation).selected = true
    addLine(start, length, color)
  }

  cycleData.forEach((cycle, index) => {
    addLine(cycle.startDate, cycle.menstruationDurationInDay, MENSTRUATION_BASE_COLOR)
    if (index > 0) {
      if (!cycle.hasPregnancy) addFertileDays(cycle, FERTILITY_BASE_COLOR)
      return
    }
    if (!isPredicted) return
    if (running) addFertileDays(running, FERTILITY_PREDICTION_COLOR)
    for (const predicted of expected) {
      const { startDate, menstruationDurationInDay = 0 } = predicted
      addLine(startDate, menstruationDurationInDay, MENSTRUATION_PREDICTION_COLOR)
      addFertileDays(predicted, FERTILITY_PREDICTION_COLOR)
    }
  })
  return { markedDates }
}
