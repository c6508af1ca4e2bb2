/*
 * Builds the texts of the fertility card for the newest cycle: the period, the chance to conceive
 * today and the next ovulation. The period line is worked out from the cycle itself, while chance
 * and ovulation come from the outlook, a list of the running and expected cycles in order of time.
 * Days are ISO texts, so they are compared directly as strings.
 */
import { addDays, differenceInDays } from "./calendarDays"
import {
  type CycleData,
  type CyclePreferences,
  CyclePreferencesMode,
  CyclePreferencesPurpose,
} from "./cycle"
import { getFertileDays, getNextCycleStart } from "./cycleDays"
import { getCycleOutlook } from "./cycleOutlook"
import { getDayText } from "./dates"
import { NO_MEASURE } from "./units"

type Translate = (key: string, options?: { count: number }) => string

export interface MainCardInfoLine {
  value: string
  label: string
}

export interface MainCardInfo {
  menstruation: MainCardInfoLine
  /** Missing when the user wants no predictions. */
  ovulation?: MainCardInfoLine
  /** The chance to conceive today; empty while nothing can be told of it. */
  label: string
}

const TEXTS = "TOOLS.HOME.WIDGETS.FERTILITY.INFO_CARD"
const CHANCE = "FERTILITY.CARDS.MAIN.OVULATION.LABEL"

const getDayCount = (count: number, t: Translate) => t("COMMON.VALUE.DAY", { count })

/**
 * day counts from 0 but the card from 1, so day 2 reads as the third day.
 */
const getActiveMenstruationData = (day: number, t: Translate): MainCardInfoLine =>
  day === 0
    ? { value: t("COMMON.TODAY"), label: t(`${TEXTS}.MENSTRUATION.PERIOD_NEXT`) }
    : { value: getDayCount(day + 1, t), label: t(`${TEXTS}.MENSTRUATION.PERIOD_STARTED`) }

const getUpcomingMenstruationData = (daysLeft: number, t: Translate): MainCardInfoLine => {
  // The first day after the expected one isn't counted as late yet.
  const isToday = daysLeft === 0 || daysLeft === -1
  // The sign of daysLeft picks the label and its size the number: -7 reads as 7 days late. At -1
  // the value is still today, but the label already says late.
  return {
    value: isToday ? t("COMMON.TODAY") : getDayCount(Math.abs(daysLeft), t),
    label: t(`${TEXTS}.MENSTRUATION.${daysLeft < 0 ? "PERIOD_LATE" : "PERIOD_NEXT"}`),
  }
}

/**
 * Days since the period began, without the extra one: March 12 gives 11 for a start on March 1.
 */
const getPastMenstruationData = (day: number, t: Translate): MainCardInfoLine => ({
  value: getDayCount(day, t),
  label: t(`${TEXTS}.MENSTRUATION.PERIOD_PRESENT`),
})

const getOvulationData = (daysLeft: number | undefined, t: Translate): MainCardInfoLine => {
  // The label takes a count of its own, which is 0 when no ovulation is known.
  const label = t(`${TEXTS}.OVULATION.NEXT`, { count: daysLeft ?? 0 })
  if (daysLeft === undefined) return { value: NO_MEASURE, label }
  return { value: daysLeft === 0 ? t("COMMON.TODAY") : getDayCount(daysLeft, t), label }
}

/** What the card says about the newest cycle today. */
export const getMainCardInfo = (
  cycle: CycleData,
  { mode, purpose }: Pick<CyclePreferences, "mode" | "purpose">,
  translate: Translate,
): MainCardInfo => {
  const today = getDayText()
  const { startDate, menstruationDurationInDay, nextDurationPredictionInDay } = cycle
  const day = differenceInDays(startDate, today)
  const isPredicted = mode === CyclePreferencesMode.PREDICTION

  const getMenstruation = () => {
    // A start in the future makes day negative, which must not pass as a period in progress.
    if (day >= 0 && day < menstruationDurationInDay)
      return getActiveMenstruationData(day, translate)
    return isPredicted
      ? getUpcomingMenstruationData(differenceInDays(today, getNextCycleStart(cycle)), translate)
      : getPastMenstruationData(day, translate)
  }

  // Far enough for the next ovulation: that of the running cycle can be over.
  const lastDay = addDays(today, nextDurationPredictionInDay ?? cycle.durationInDay)
  const { running, expected } = getCycleOutlook(cycle, { today, lastDay })
  // Without a running cycle nothing is foretold, which leaves the chance empty and the ovulation
  // without a measure.
  const cycles = running ? [running, ...expected] : []
  const getChance = () => {
    // Takes the first cycle that ends after today. A cycle of 21 days from January 1 is over on
    // January 28, so the expected one from January 22 is used.
    const current = cycles.find(span => today < addDays(span.startDate, span.durationInDay))
    if (!current) return ""
    const fertile = getFertileDays(current)
    // The window excludes its end: a start on March 10 and a length of 6 make March 15 the last
    // fertile day.
    if (today < fertile.start || today >= addDays(fertile.start, fertile.length))
      return translate(`${CHANCE}.LOW`)
    const isTrying = purpose === CyclePreferencesPurpose.CONCEPTION
    return translate(`${CHANCE}.${isTrying ? "HIGH_ALT" : "HIGH"}`)
  }

  const info = { menstruation: getMenstruation(), label: getChance() }
  // The chance is given in manual mode too; just the ovulation is left out.
  if (!isPredicted) return info
  // Skips cycles without a known ovulation and those whose ovulation is past; one that falls today
  // still counts and gives 0 days left.
  const ovulation = cycles
    .map(span => getFertileDays(span).ovulation)
    .find(known => known && known >= today)
  const daysLeft = ovulation === undefined ? undefined : differenceInDays(today, ovulation)
  return { ...info, ovulation: getOvulationData(daysLeft, translate) }
}
