import { useQuery } from "@tanstack/react-query"

import { type DateInput, getDayText, utcDate } from "@/domain/dates"
import { GENDER, type Gender } from "@/domain/user"
import { loadPatiently } from "@/navigation/loadPatiently"
import type { Point } from "@/trackers/charts/geometry"
import type { ScaleUnit } from "@/trackers/charts/timeScale"

import type { DisplayedChart } from "./growthKinds"

/** Standard deviations from the median of the World Health Organization's Child Growth Standards. */
export const orderedOMSCurve = ["SD3neg", "SD2neg", "SD1neg", "SD0", "SD1", "SD2", "SD3"] as const
export type OMSCurve = (typeof orderedOMSCurve)[number]

/** For each curve a value for each day of age, in kilograms or centimetres. */
export type OMSReferenceTable = Record<OMSCurve, number[]>

export type OMSDataType = `${"BOY" | "GIRL"}_${Uppercase<DisplayedChart>}`

export const getOMSDataType = (chart: DisplayedChart, sex: Gender): OMSDataType =>
  `${sex === GENDER.M ? "BOY" : "GIRL"}_${chart.toUpperCase() as Uppercase<DisplayedChart>}`

const TABLES: Record<OMSDataType, () => Promise<OMSReferenceTable>> = {
  BOY_WEIGHT: () => import("./reference/weight-boys.json"),
  GIRL_WEIGHT: () => import("./reference/weight-girls.json"),
  BOY_HEIGHT: () => import("./reference/height-boys.json"),
  GIRL_HEIGHT: () => import("./reference/height-girls.json"),
  BOY_CRANIAL: () => import("./reference/cranial-boys.json"),
  GIRL_CRANIAL: () => import("./reference/cranial-girls.json"),
}

/** Loads the table for a chart, and keeps it. Tables are large. */
export const useReferenceTable = (dataType: OMSDataType) =>
  useQuery({
    queryKey: ["growthReference", dataType],
    queryFn: () => loadPatiently(TABLES[dataType]),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  })

/** The day on which a unit is drawn, its middle: for a week the fourth. */
const MIDDLE: Record<ScaleUnit, number> = { week: 4 / 7, month: 0.5 }

/** The curves for a number of weeks or months from birth, with a point in the middle of each. */
export const getOMSReferenceData = (
  table: OMSReferenceTable,
  startDate: DateInput,
  count = 6,
  unit: ScaleUnit = "month",
): Record<OMSCurve, Point[]> => {
  const start = utcDate(getDayText(startDate))
  const samples = [{ x: 0, day: 0 }]
  for (let index = 1; index <= count; index++) {
    const from = samples[samples.length - 1].day
    const to = start.add(index, unit).diff(start, "day")
    samples.push({ x: index - 1 + MIDDLE[unit], day: from + Math.round((to - from) / 2) })
    samples.push({ x: index, day: to })
  }
  const sample = (curve: OMSCurve) => samples.map(({ x, day }) => ({ x, y: table[curve][day] }))
  return Object.fromEntries(orderedOMSCurve.map(curve => [curve, sample(curve)])) as Record<
    OMSCurve,
    Point[]
  >
}
