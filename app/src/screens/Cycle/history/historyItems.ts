import { type CycleData, CyclePreferencesMode, MAX_CYCLE_DURATION } from "@/domain/cycle"
import {
  endAtPregnancies,
  getCycleDuration,
  getFertilityInfo,
  type PastCycle,
} from "@/domain/cycleDays"
import type { Pregnancy } from "@/domain/user"

export interface CycleItem {
  type: "cycle"
  key: string
  start: string
  cycle: PastCycle
  isRunning: boolean
}

export type HistoryItem =
  CycleItem | { type: "pregnancy"; key: string; start: string; pregnancy: Pregnancy }

/** Cycles, given newest first, and pregnancies in one history, the latest start first. */
export const getHistoryItems = (
  cycles: readonly CycleData[],
  pregnancies: readonly Pregnancy[],
): HistoryItem[] =>
  [
    ...endAtPregnancies(cycles, pregnancies).map((cycle, index) => ({
      type: "cycle" as const,
      key: `cycle-${cycle.id}`,
      start: cycle.startDate,
      cycle,
      isRunning: index === 0 && !cycle.hasPregnancy,
    })),
    ...pregnancies.map(pregnancy => ({
      type: "pregnancy" as const,
      key: `pregnancy-${pregnancy.id}`,
      start: pregnancy.start,
      pregnancy,
    })),
  ].sort((a, b) => (a.start === b.start ? 0 : a.start < b.start ? 1 : -1))

/** The fertile days of the running cycle are a prediction, which not everybody wants. */
export const showsFertility = (isCurrent: boolean, mode?: CyclePreferencesMode) =>
  !isCurrent || mode === CyclePreferencesMode.PREDICTION

export type CycleDay = "ordinary" | "period" | "fertile" | "ovulation"

/** What each day of a cycle was; of a running one up to today, by its expected length. */
export const getCycleDays = (
  cycle: CycleData,
  { isCurrent, withFertility }: { isCurrent: boolean; withFertility: boolean },
  today?: string,
): CycleDay[] => {
  const shown = getCycleDuration(cycle, isCurrent, today)
  const { ovulationDay, fertileStart, fertileEnd } = getFertilityInfo(cycle.durationInDay)
  const getDay = (day: number): CycleDay => {
    if (withFertility && day === ovulationDay) return "ovulation"
    if (withFertility && day >= fertileStart && day < fertileEnd) return "fertile"
    return day < cycle.menstruationDurationInDay ? "period" : "ordinary"
  }
  const count = Math.max(0, Math.min(shown, MAX_CYCLE_DURATION))
  return Array.from({ length: count }, (_, day) => getDay(day))
}
