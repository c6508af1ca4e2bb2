/*
 * Converts stored metric measures to imperial ones and back, and turns them into texts.
 * `convertMetricToImperial` picks the conversion by unit and returns ready texts together with the
 * separate values, which `getValuesAndUnits` formats anew with its own number of decimals. Weights
 * and heights become a pair of large and small unit, temperatures and volumes a single number.
 * Values stay unrounded except the small unit of a pair, so converting there and back can shift a
 * weight or height slightly.
 */
import type { PreferredSystem } from "./locale"
import { formatNumber } from "./numbers"

/** Every measure is stored in these units; each tells its kind of measure. */
export const unitToType = {
  kg: "weight",
  cm: "height",
  "°C": "temperature",
  mL: "volumes",
} as const satisfies Record<string, keyof PreferredSystem>

export type MetricUnit = keyof typeof unitToType

/**
 * Looks at own keys only, so an inherited name such as "toString" isn't taken for a unit.
 */
export const isMetricUnit = (unit?: string): unit is MetricUnit =>
  !!unit && Object.hasOwn(unitToType, unit)

const FEET_IN_METER = 3.28084
const INCHES_IN_FOOT = 12
const POUNDS_IN_KILOGRAM = 2.20462
const OUNCES_IN_POUND = 16
const US_OUNCES_IN_MILLILITER = 0.0338140227
const US_OUNCES_IN_LITER = 33.8140227018

/** Whole units and rounded sub-units; a full set of sub-units makes one more whole. */
const splitUnits = (decimal: number, base: number) => {
  // 4.535 kg is 9.998 lbs: whole 9, and 0.998 * 16 rounds to 16. Without the carry below it would
  // read 9 lbs 16 oz; with it, 10 lbs 0 oz.
  const whole = Math.floor(decimal)
  const rest = Math.round((decimal - whole) * base)
  return rest === base ? [whole + 1, 0] : [whole, rest]
}

export const convertMetersToFeetInches = (meters: number) => {
  const decimal = meters * FEET_IN_METER
  const [feet, inches] = splitUnits(decimal, INCHES_IN_FOOT)
  return { feet, inches, base: INCHES_IN_FOOT, decimal }
}

/**
 * The inches may exceed 11: 0 ft 20 in gives the same length as 1 ft 8 in.
 */
export const convertFeetInchesToMeters = (feet: number, inches: number) =>
  (feet + inches / INCHES_IN_FOOT) / FEET_IN_METER

export const convertKilogramsToPoundsAndOunces = (kilograms: number) => {
  const decimal = kilograms * POUNDS_IN_KILOGRAM
  const [pounds, ounces] = splitUnits(decimal, OUNCES_IN_POUND)
  return { pounds, ounces, base: OUNCES_IN_POUND, decimal }
}

export const convertPoundsAndOuncesToKilograms = (pounds: number, ounces: number) =>
  (pounds + ounces / OUNCES_IN_POUND) / POUNDS_IN_KILOGRAM

export const celsiusToFahrenheit = (celsius: number) => (celsius * 9) / 5 + 32

export const fahrenheitToCelsius = (fahrenheit: number) => ((fahrenheit - 32) * 5) / 9

export const convertMillilitersToUSOunces = (milliliters: number) =>
  milliliters * US_OUNCES_IN_MILLILITER

export const convertUSOuncesToMilliliters = (ounces: number) => ounces / US_OUNCES_IN_MILLILITER

export const convertLitersToUSOunces = (liters: number) => liters * US_OUNCES_IN_LITER

export const convertUSOuncesToLiters = (ounces: number) => ounces / US_OUNCES_IN_LITER

export interface ImperialConversion {
  /** For lists and labels: "7 lbs 11 oz" */
  display: string
  /**
   * Like `display`, but a pair has a mark after each unit and loses its small unit when that is 0:
   * "10 lbs".
   */
  chartDisplay: string
  /** The large unit, then the small one. Temperatures and volumes have only one. */
  values: number[]
  /**
   * Each unit stands at the index of its value; `getValuesAndUnits` pairs them that way.
   */
  units: string[]
  /** How many small units make a large one. */
  base?: number
  /** The whole value in the large unit, not rounded. */
  decimal: number
}

const describePair = (
  [whole, rest]: [number, number],
  [wholeUnit, restUnit]: [string, string],
  { base, decimal }: { base: number; decimal: number },
): ImperialConversion => ({
  display: `${whole} ${wholeUnit} ${rest} ${restUnit}`,
  chartDisplay: rest ? `${whole} ${wholeUnit}' ${rest} ${restUnit}'` : `${whole} ${wholeUnit}`,
  values: [whole, rest],
  units: [wholeUnit, restUnit],
  base,
  decimal,
})

const describeNumber = (decimal: number, unit: string, decimals: number): ImperialConversion => {
  // `toFixed` has to come before `formatNumber`, which may put in a comma. Only the text is
  // rounded: 60 mL reads "2.0 oz" while `values` keeps about 2.029.
  const display = `${formatNumber(decimal.toFixed(decimals))} ${unit}`
  return { display, chartDisplay: display, values: [decimal], units: [unit], decimal }
}

/**
 * The `never` parameter makes the type check fail when a metric unit is added without a case in
 * the switches. The throw covers values that bypass the types, such as stored data.
 */
const rejectUnit = (_unit: never): never => {
  throw new Error("Unsupported type")
}

export const convertMetricToImperial = (
  value: number,
  unit: MetricUnit,
  decimals = 1,
): ImperialConversion => {
  switch (unit) {
    case "kg": {
      const weight = convertKilogramsToPoundsAndOunces(value)
      return describePair([weight.pounds, weight.ounces], ["lbs", "oz"], weight)
    }
    case "cm": {
      // The stored height is in centimeters, the conversion takes meters.
      const height = convertMetersToFeetInches(value / 100)
      return describePair([height.feet, height.inches], ["ft", "in"], height)
    }
    case "°C":
      return describeNumber(celsiusToFahrenheit(value), "°F", decimals)
    case "mL":
      return describeNumber(convertMillilitersToUSOunces(value), "oz", decimals)
    default:
      return rejectUnit(unit)
  }
}

/**
 * `first` is the large unit and `second` the small one. Temperatures and volumes have a single
 * value, so `second` is ignored for them.
 */
export const convertImperialToMetric = (first: number, second: number, unit: MetricUnit) => {
  switch (unit) {
    case "kg":
      return convertPoundsAndOuncesToKilograms(first, second)
    case "cm":
      return convertFeetInchesToMeters(first, second) * 100
    case "°C":
      return fahrenheitToCelsius(first)
    case "mL":
      return convertUSOuncesToMilliliters(first)
    default:
      return rejectUnit(unit)
  }
}

export const NO_MEASURE = "--"

/** Splits a measure into values and units: ["7", "lbs", "11", "oz"]. */
export const getValuesAndUnits = ({
  value,
  unit,
  isImperial,
  fractionDigits = 2,
}: {
  /** A number or its text; "--" stands for no measure. */
  value: number | string
  unit: MetricUnit
  isImperial: boolean
  fractionDigits?: number
}): string[] => {
  if (value === NO_MEASURE) {
    // The 0 is converted only to learn the unit's name. A pair shows just its large unit: "--"
    // with "lbs".
    return [NO_MEASURE, isImperial ? convertMetricToImperial(0, unit).units[0] : unit]
  }
  // Expects a point as decimal mark; parsing stops at a comma, so "3,5" would become 3.
  const metric = Number.parseFloat(String(value))
  if (!isImperial) return [formatNumber(metric.toFixed(fractionDigits)), unit]
  const { values, units } = convertMetricToImperial(metric, unit)
  // The decimals apply to both parts of a pair: 3.5 kg gives "7.00" and "11.00" by default, and
  // "7" and "11" with `fractionDigits` 0.
  return values.flatMap((part, index) => [formatNumber(part.toFixed(fractionDigits)), units[index]])
}
