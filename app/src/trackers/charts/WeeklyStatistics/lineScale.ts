import type { Interval, LineSeries } from "./graphWeek"

/** The labels are evenly spaced between the bounds. */
export type LineScale = { labels: number[]; bounds: Interval }

const MOST_STEPS = 5
const ROUND_STEPS = [1, 2, 5, 10]

/** The smallest round step that divides a span into a few parts. */
const roundStep = (span: number) => {
  const least = span / MOST_STEPS
  const magnitude = 10 ** Math.floor(Math.log10(least))
  return magnitude * (ROUND_STEPS.find(step => step * magnitude >= least) ?? 10)
}

export const getLineScale = ({ min, max }: Interval): LineScale => {
  const step = roundStep(max - min)
  const first = Math.floor(min / step)
  const last = Math.ceil(max / step)
  const labels = Array.from({ length: last - first + 1 }, (_, index) =>
    // Multiples of steps such as 0.2 are no exact decimals.
    Number(((first + index) * step).toFixed(10)),
  )
  return { labels, bounds: { min: labels[0], max: labels[labels.length - 1] } }
}

/** Converts the values of a week's line into the unit that suits them, and finds its scale. */
export const fitLine = ({
  data,
  unitLabel,
  fallbackUnit,
  placeholderRange,
  forceStartAtZero,
}: LineSeries) => {
  const values = data.map(({ value }) => value)
  const min = forceStartAtZero ? 0 : Math.min(0, ...values)
  const max = Math.max(0, ...values)
  if (min === max) return { values, unit: unitLabel, scale: getLineScale(placeholderRange) }
  if (fallbackUnit && max - min <= 1) {
    const { base, label } = fallbackUnit
    const scale = getLineScale({ min: min * base, max: max * base })
    return { values: values.map(value => value * base), unit: label, scale }
  }
  return { values, unit: unitLabel, scale: getLineScale({ min, max }) }
}
