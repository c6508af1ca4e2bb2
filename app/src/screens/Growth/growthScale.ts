import { getAgeInMonths } from "@/domain/dates"
import { clamp, type Range } from "@/domain/numbers"
import { convertMetricToImperial } from "@/domain/units"
import type { ScaleUnit } from "@/trackers/charts/timeScale"

import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"

/** The length of a child's chart in months, which reaches a little into the future. */
export const getMaximumMonths = (birthDay: string) =>
  clamp(Math.ceil(getAgeInMonths(birthDay)) + 1, { min: 3, max: 60 })

const LAST_MONTH_IN_WEEKS = 6
const WEEKS_IN_MONTH = 5

/** The unit of the x axis: weeks for young children. */
export const getAgeScale = (maximumMonths: number): { unit: ScaleUnit; span: number } =>
  maximumMonths <= LAST_MONTH_IN_WEEKS
    ? { unit: "week", span: maximumMonths * WEEKS_IN_MONTH }
    : { unit: "month", span: maximumMonths }

const INCHES_IN_FOOT = 12

/** The unit of the y axis, and the conversion of measures to it. */
export const getChartUnit = (chart: DisplayedChart, isImperial: boolean) => {
  const { unit } = GROWTH_KINDS[chart]
  if (!isImperial) return { label: unit, convert: (value: number) => value }
  const toImperial = (value: number) => convertMetricToImperial(value, unit).decimal
  if (chart === "cranial")
    return { label: "in", convert: (value: number) => toImperial(value) * INCHES_IN_FOOT }
  return { label: unit === "kg" ? "lbs" : "ft", convert: toImperial }
}

/** The number of intervals on the y axis. */
const PARTS = 6

const roundToTenth = (value: number, round: (value: number) => number) =>
  // Removes the rounding error that would push 0.3 to the next tenth.
  round(Number((value * 10).toFixed(6))) / 10

/** A y range around the values, with round numbers at its ends. */
export const getRoundDomain = (low: number, high: number): Range => {
  const [wholeLow, wholeHigh] = [Math.floor(low), Math.ceil(high)]
  const range = wholeHigh - wholeLow
  if (range >= PARTS) {
    const padding = Math.ceil(range / PARTS) * PARTS - range
    // The range doesn't go below 0.
    const below = Math.min(Math.ceil(padding / 2), Math.max(0, wholeLow))
    return [wholeLow - below, wholeHigh + padding - below]
  }
  const padding = roundToTenth(range / PARTS, Math.ceil) / 2
  const clean = (value: number) => Number(value.toFixed(2))
  return [
    clean(roundToTenth(low, Math.floor) - padding),
    clean(roundToTenth(high, Math.ceil) + padding),
  ]
}
