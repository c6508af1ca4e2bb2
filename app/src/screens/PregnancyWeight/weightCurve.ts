import type { UserWeightMeasure } from "@/api/userWeights"
import { formatNumber } from "@/domain/numbers"
import { convertMetricToImperial } from "@/domain/units"
import type { Point } from "@/trackers/charts/geometry"
import type { ChartPoint } from "@/trackers/charts/PointChart"
import { getDataOnScale } from "@/trackers/charts/timeScale"

/** In these first months, there is more space below a rising curve than above it. */
const EARLY_MONTHS = 4

/** The side on which a label doesn't touch the curve. */
export const getLabelPosition = (points: readonly Point[], index: number): "top" | "bottom" => {
  const { x, y } = points[index]
  const [before, after] = [points[index - 1], points[index + 1]]
  if (!before) return after?.y > y ? "top" : "bottom"
  if (!after) return before.y > y ? "top" : "bottom"
  if (y < before.y && y < after.y) return "top"
  if (y > before.y && y > after.y) return "bottom"
  return y > before.y && x < EARLY_MONTHS ? "top" : "bottom"
}

const getLabel = (weight: number, isImperial: boolean) =>
  isImperial
    ? convertMetricToImperial(weight, "kg").chartDisplay
    : `${formatNumber(weight.toFixed(1))}kg`

/** The points of the weight curve. The first and the selected one have a label. */
export const getCurvePoints = (
  weights: readonly UserWeightMeasure[],
  start: Parameters<typeof getDataOnScale>[1],
  isImperial: boolean,
  selected?: number,
): ChartPoint[] => {
  const toValue = (weight: number) =>
    isImperial ? convertMetricToImperial(weight, "kg").decimal : weight
  const points = getDataOnScale(
    weights.map(({ date, weight }) => ({ date, value: toValue(weight) })),
    start,
  )
  const chosen = selected === undefined ? undefined : points[selected]
  return points.map((point, index) => ({
    ...point,
    // Two labels on the same day would overlap.
    withLabel: chosen === point || (index === 0 && chosen?.x !== point.x),
    labelValue: getLabel(weights[index].weight, isImperial),
    labelPosition: getLabelPosition(points, index),
  }))
}
