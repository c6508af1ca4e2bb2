import { addDays, differenceInDays } from "./calendarDays"
import {
  type CycleData,
  type CyclePreferences,
  CyclePreferencesMode,
  CyclePreferencesPurpose,
} from "./cycle"
import { getFertilityInfo, getNextCycleStart } from "./cycleDays"
import { getDayText, getDiff } from "./dates"

type Translate = (key: string, options?: { count: number }) => string

export interface MainCardInfoLine {
  value: string
  label: string
}

export interface MainCardInfo {
  menstruation: MainCardInfoLine
  /** Missing when the user wants no predictions. */
  ovulation?: MainCardInfoLine
  /** The chance to conceive today. */
  label: string
}

const TEXTS = "TOOLS.HOME.WIDGETS.FERTILITY.INFO_CARD"
const CHANCE = "FERTILITY.CARDS.MAIN.OVULATION.LABEL"

const getDayCount = (count: number, t: Translate) => t("COMMON.VALUE.DAY", { count })

const getActiveMenstruationData = (day: number, t: Translate): MainCardInfoLine =>
  day === 0
    ? { value: t("COMMON.TODAY"), label: t(`${TEXTS}.MENSTRUATION.PERIOD_NEXT`) }
    : { value: getDayCount(day + 1, t), label: t(`${TEXTS}.MENSTRUATION.PERIOD_STARTED`) }

const getUpcomingMenstruationData = (daysLeft: number, t: Translate): MainCardInfoLine => {
  // The first day after the expected one isn't counted as late yet.
  const isToday = daysLeft === 0 || daysLeft === -1
  return {
    value: isToday ? t("COMMON.TODAY") : getDayCount(Math.abs(daysLeft), t),
    label: t(`${TEXTS}.MENSTRUATION.${daysLeft < 0 ? "PERIOD_LATE" : "PERIOD_NEXT"}`),
  }
}

const getPastMenstruationData = (day: number, t: Translate): MainCardInfoLine => ({
  value: getDayCount(day, t),
  label: t(`${TEXTS}.MENSTRUATION.PERIOD_PRESENT`),
})

const getOvulationData = (daysSince: number, t: Translate): MainCardInfoLine => {
  const count = Math.abs(daysSince)
  return {
    value: daysSince === 0 ? t("COMMON.TODAY") : getDayCount(count, t),
    label: t(`${TEXTS}.OVULATION.${daysSince > 0 ? "LATE" : "NEXT"}`, { count }),
  }
}

/** Without a new period the fertile days come back, once for each month and whole cycle gone by. */
const getRepetitions = ({ startDate, durationInDay }: CycleData, today: string) => {
  const day = differenceInDays(startDate, today)
  if (durationInDay < 1 || day < 0) return 0
  return Math.min(getDiff(today, startDate, "months"), Math.floor(day / durationInDay))
}

/** What the card says about the newest cycle today. */
export const getMainCardInfo = (
  cycle: CycleData,
  { mode, purpose }: Pick<CyclePreferences, "mode" | "purpose">,
  translate: Translate,
): MainCardInfo => {
  const today = getDayText()
  const { startDate, durationInDay, menstruationDurationInDay } = cycle
  const day = differenceInDays(startDate, today)
  const isPredicted = mode === CyclePreferencesMode.PREDICTION

  const getMenstruation = () => {
    if (day >= 0 && day < menstruationDurationInDay)
      return getActiveMenstruationData(day, translate)
    return isPredicted
      ? getUpcomingMenstruationData(differenceInDays(today, getNextCycleStart(cycle)), translate)
      : getPastMenstruationData(day, translate)
  }

  const { fertileStart, fertileEnd, ovulationDay } = getFertilityInfo(durationInDay)
  const turnStart = addDays(startDate, getRepetitions(cycle, today) * durationInDay)
  const dayOfTurn = differenceInDays(turnStart, today)
  const isFertile = dayOfTurn >= fertileStart && dayOfTurn < fertileEnd
  const fertileLabel = purpose === CyclePreferencesPurpose.CONCEPTION ? "HIGH_ALT" : "HIGH"
  const info: MainCardInfo = {
    menstruation: getMenstruation(),
    label: translate(`${CHANCE}.${isFertile ? fertileLabel : "LOW"}`),
  }
  if (!isPredicted) return info

  const daysSinceOvulation = dayOfTurn - ovulationDay
  const isPast = daysSinceOvulation > 0
  return {
    ...info,
    ovulation: getOvulationData(
      isPast ? daysSinceOvulation - durationInDay : daysSinceOvulation,
      translate,
    ),
  }
}
