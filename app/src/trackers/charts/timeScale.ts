/*
 * Turns dated measures into chart points and works out the y range to draw them in. The x of a
 * point counts calendar units from a start date, so months of different lengths are equally wide
 * and a date inside one lies at its share of that month. The y range is widened so that a fixed
 * height stays free around the data.
 */
import { addUnit, type DateInput, localDate } from "@/domain/dates"
import type { Range } from "@/domain/numbers"

import type { Point } from "./geometry"

export type ScaleUnit = "week" | "month"

interface DatedValue {
  date: DateInput
  value: number
}

/** The number of weeks or months from a start to each measure; -1 before the start. */
export const getDataOnScale = (
  measures: readonly DatedValue[],
  start: DateInput,
  unit: ScaleUnit = "month",
): Point[] => {
  const times = measures.map(({ date }) => localDate(date).valueOf())
  const origin = localDate(start)
  // Starting from the origin keeps the length below positive when there are no measures, or only
  // earlier ones.
  const latest = times.reduce((one, other) => Math.max(one, other), origin.valueOf())
  // `diff` counts whole units, so two more entries are needed: the origin itself and the boundary
  // after the latest measure. Each boundary is counted from the origin, not from the one before,
  // so a short month doesn't shift the later ones.
  const boundaries = Array.from({ length: localDate(latest).diff(origin, unit) + 2 }, (_, count) =>
    origin.add(count, unit).valueOf(),
  )
  return measures.map(({ value }, index) => {
    const time = times[index]
    if (time < boundaries[0]) return { x: -1, y: value }
    // A measure at the origin itself finds boundary 0. It is moved to 1, as the unit needs a
    // boundary before it, and gets x = 0.
    const unitEnd = Math.max(
      boundaries.findIndex(boundary => boundary >= time),
      1,
    )
    const [from, to] = [boundaries[unitEnd - 1], boundaries[unitEnd]]
    return { x: unitEnd - 1 + (time - from) / (to - from), y: value }
  })
}

export const getChartStartDate = (date: DateInput, amount: number, unit: `${ScaleUnit}s`) =>
  addUnit(date, -amount, unit)

interface ChartSpace {
  height: number
  /** The height, in points, that stays free above and below the data. */
  reserved: number
  withZero?: boolean
}

/** A y range around points. */
export const getChartScale = (
  points: readonly Point[],
  { height, reserved, withZero }: ChartSpace,
): Range => {
  if (!points.length) return [-1, 1]
  const values = points.map(({ y }) => y).concat(withZero ? 0 : [])
  const [low, high] = [Math.min(...values), Math.max(...values)]
  const range = high - low
  // At least 1 in total, so that equal values still give a range with a width: a single 60 becomes
  // 59.5 to 60.5. `height` has to be larger than `reserved`.
  const padding = Math.max((range * height) / (height - reserved) - range, 1)
  return [low - padding / 2, high + padding / 2]
}
