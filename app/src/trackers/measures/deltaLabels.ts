/*
 * Turns two measures into a signed text for the change between them, or undefined when there is
 * nothing to tell. Metric changes are rounded to one decimal first; imperial ones are converted
 * from the unrounded difference.
 */
import { formatNumber } from "@/domain/numbers"
import { convertMetricToImperial } from "@/domain/units"

/** Undefined when there is no previous value. */
export const getValueDelta = (current: number, previous?: number, fractionDigits = 1) =>
  previous ? Number((current - previous).toFixed(fractionDigits)) : undefined

const getImperialLabel = (delta: number, unit: "kg" | "cm") => {
  // Converts the size alone, so that a single minus can stand before the whole text, as in "-4 lbs
  // 7 oz".
  const { display, values } = convertMetricToImperial(Math.abs(delta), unit)
  if (values.every(value => !value)) return undefined
  return delta < 0 ? `-${display}` : display
}

const withSign = (delta: number, unit: string) =>
  `${delta > 0 ? "+" : ""}${formatNumber(delta)} ${unit}`

/** How a weight in kilograms has changed: "+300 g", "-1.2 kg". */
export const getWeightDeltaLabel = (current: number, previous?: number, isImperial = false) => {
  // A previous value of 0 falls through to `getValueDelta`, which gives undefined for it.
  if (isImperial && previous) return getImperialLabel(current - previous, "kg")
  const delta = getValueDelta(current, previous)
  if (!delta) return undefined
  // The delta already has one decimal, so grams come in hundreds: 0.3 gives "+300 g", while 0.96
  // has become 1 and reads "+1 kg".
  return Math.abs(delta) < 1 ? withSign(Math.round(delta * 1000), "g") : withSign(delta, "kg")
}

/** How a length in centimetres has changed: "+2.5 cm". */
export const getCentimeterDeltaLabel = (current: number, previous?: number, isImperial = false) => {
  if (isImperial && previous) return getImperialLabel(current - previous, "cm")
  const delta = getValueDelta(current, previous)
  return delta ? withSign(delta, "cm") : undefined
}
