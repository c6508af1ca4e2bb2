import type { Range } from "@/domain/numbers"

/** Removes the rounding error of steps such as 0.1, which would show in labels. */
const clean = (value: number) => Number(value.toFixed(10))

const multiplesWithin = (min: number, max: number, step: number) => ({
  first: Math.ceil(clean(min / step)),
  last: Math.floor(clean(max / step)),
})

/** Evenly spaced multiples of `minStep` between two values, about `count` of them. */
export const axisLabels = (min: number, max: number, count: number, minStep: number) => {
  if (count <= 2) return [min, max]
  const { first, last } = multiplesWithin(min, max, minStep)
  const stride = Math.max(1, Math.ceil(clean((max / minStep - first) / count)))
  const labels: number[] = []
  for (let multiple = first; multiple <= last; multiple += stride) {
    labels.push(clean(multiple * minStep))
  }
  const end = clean(last * minStep)
  if (labels.length && end - labels[labels.length - 1] > stride / 2) labels.push(end)
  return labels
}

/** The labels of an x axis that shows a range: every multiple of the step while there is room. */
export const visibleTicks = ([start, end]: Range, count: number, minStep: number) => {
  const { first, last } = multiplesWithin(start, end, minStep)
  return axisLabels(start, end, last - first < count ? Number.POSITIVE_INFINITY : count, minStep)
}
