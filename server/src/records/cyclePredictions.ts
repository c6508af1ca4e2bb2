import type { CyclePreferences } from "./cycles.ts"

const DAY_MS = 24 * 3600 * 1000
const USUAL_CYCLE = 28
/** Older cycles say little about the next one. */
const CYCLES_THAT_COUNT = 12
/** What lasts longer isn't one cycle: a pregnancy, or months in which nothing was written down. */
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
 * Lengths, means and predictions of all cycles, oldest first, each from what was known while it
 * ran. `ovulationTests` are the days of positive ones: they tell the end of the running cycle.
 * A cycle with one of the `conceptions` ended with a pregnancy, and says nothing of the next.
 */
export const foretell = (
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
