import type { BaseTemperatureMeasure } from "@/api/cycleTemperatures"
import { differenceInDays } from "@/domain/calendarDays"
import { getFertilityInfo } from "@/domain/cycleDays"
import type { Range } from "@/domain/numbers"
import { celsiusToFahrenheit } from "@/domain/units"

export interface TemperaturePoint {
  id: BaseTemperatureMeasure["id"]
  /** Days since the cycle's first one. */
  x: number
  /** In the unit that is shown. */
  y: number
}

/** Both units show the same part of the scale in round numbers. */
export const SCALES = {
  metric: { unit: "°C", yDomain: [36, 38] as Range },
  imperial: { unit: "°F", yDomain: [96.5, 100.5] as Range },
}

/** The measures of a cycle from its first day to its last one. */
export const getPoints = (
  measures: readonly BaseTemperatureMeasure[],
  { start, end }: { start: string; end: string },
  isImperial: boolean,
): TemperaturePoint[] =>
  measures
    .filter(({ date }) => date >= start && date <= end)
    .map(({ id, date, temperature }) => ({
      id,
      x: differenceInDays(start, date),
      y: isImperial ? celsiusToFahrenheit(temperature) : temperature,
    }))

/** The ranges of the chart that the marks of a cycle cover. */
export const getMarks = (length: number, periodLength: number, withFertility: boolean) => {
  const { ovulationDay, fertileStart, fertileEnd } = getFertilityInfo(length)
  const cut = (from: number, to: number): Range | undefined =>
    withFertility && to > 0 ? [Math.max(0, from), to] : undefined
  return {
    period: [0, periodLength] as Range,
    fertile: cut(fertileStart, fertileEnd),
    ovulation: cut(ovulationDay, ovulationDay + 1),
  }
}
