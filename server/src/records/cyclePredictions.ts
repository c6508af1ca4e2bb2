import type { CyclePreferences } from "./cycles.ts"

const DAY_MS = 24 * 3600 * 1000
const USUAL_CYCLE = 28
/** Older cycles aren't used for predictions. */
const CYCLES_THAT_COUNT = 12
/** In days. Longer gaps are no cycle, but a pregnancy or a time without entries. */
const LONGEST_CYCLE = 90
/** The settings' lengths can be changed until there are so many cycles, and count until then. */
const CYCLES_THAT_TELL_ENOUGH = 6
/** From the day after a positive test, when the egg is released, to the next period. */
const DAYS_FROM_TEST = 16

export interface EnteredCycle {
  startDate: string
  menstruationDurationInDay: number
}

const average = (values: number[]) =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length)

const deviation = (values: number[]) => {
  const mean = average(values)
  return Math.sqrt(average(values.map(value => (value - mean) ** 2)))
}

export const addDays = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY_MS).toISOString().slice(0, 10)

const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS)

/**
 * Computes lengths, means and predictions of all cycles, oldest first, each from what was known at
 * its time. `ovulationTests` are the days of positive tests, which predict the end of the current
 * cycle. A cycle that ended with one of the `conceptions` isn't used for predictions.
 */
export const predictCycles = (
  cycles: EnteredCycle[],
  { initialCycleDuration, defaultMenstruationDuration }: CyclePreferences,
  ovulationTests: string[],
  conceptions: string[],
) => {
  const lengths: number[] = []
  return cycles.map(({ startDate }, index) => {
    const next = cycles[index + 1]?.startDate
    const usual = lengths.slice(-CYCLES_THAT_COUNT)
    const known = cycles.slice(Math.max(0, index + 1 - CYCLES_THAT_COUNT), index + 1)
    const periods = known.map(({ menstruationDurationInDay }) => menstruationDurationInDay)
    /** What the user has set counts as one more cycle. */
    const expect = (lengths: number[], set?: number | null) =>
      Math.round(average(set && index + 1 < CYCLES_THAT_TELL_ENOUGH ? [...lengths, set] : lengths))
    const usualLength = initialCycleDuration ?? USUAL_CYCLE
    const mean = usual.length > 0 ? expect(usual, initialCycleDuration) : usualLength
    const test = ovulationTests.findLast(day => day >= startDate)
    const tested = test ? daysBetween(startDate, test) + DAYS_FROM_TEST : Number.POSITIVE_INFINITY
    const expected = tested <= LONGEST_CYCLE ? tested : mean
    const length = next ? daysBetween(startDate, next) : expected
    const hasConceived = conceptions.some(day => next && day >= startDate && day < next)
    if (next && length <= LONGEST_CYCLE && !hasConceived) lengths.push(length)
    return {
      durationInDay: length,
      nextCycleStartPrediction: addDays(startDate, length),
      nextDurationPredictionInDay: mean,
      nextMenstruationDurationPredictionInDay: expect(periods, defaultMenstruationDuration),
      durationPredictionInDay: usual.length > 0 ? Math.round(average(usual)) : usualLength,
      menstruationDurationPredictionInDay: Math.round(average(periods)),
      stdDeviationDurationInDay: deviation(usual),
    }
  })
}
