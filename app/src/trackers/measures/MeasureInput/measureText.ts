/** Turns the current value into the next one. */
export type Updater<Value> = (previous: Value) => Value

const MAX_WHOLE_DIGITS = 3

/**
 * The part of a typed text that a number field accepts; undefined when it refuses the text. Also a
 * field of whole numbers takes one decimal, which `roundTyped` then rounds.
 */
export const numberTransformer = (fractionDigits: number) => (text: string) => {
  const accepted = text.replace(/[^\d.,]/g, "").replace(",", ".")
  const [whole, fraction = "", ...others] = accepted.split(".")
  const isRefused =
    accepted === "." ||
    others.length > 0 ||
    whole.length > MAX_WHOLE_DIGITS ||
    fraction.length > Math.max(1, fractionDigits) ||
    fraction.includes(",")
  return isRefused ? undefined : accepted
}

/** What a typed text counts as. */
export const roundTyped = (text: string, fractionDigits: number) =>
  fractionDigits === 0 && text ? String(Math.round(parseMeasure(text))) : text

/** An empty text counts as 0. */
export const parseMeasure = (text = "") => Number.parseFloat(text) || 0

export const incrementMeasure = (text: string, step: number, fractionDigits: number) =>
  (parseMeasure(text) + step).toFixed(fractionDigits)

export const decrementMeasure = (text: string, step: number, fractionDigits: number) => {
  const value = parseMeasure(text)
  return value > step ? (value - step).toFixed(fractionDigits) : "0"
}

/** Whole units and the sub-units beside them, such as pounds and ounces. */
export type BiValues = readonly [whole: number, rest: number]

export const incrementBiValues = ([whole, rest]: BiValues, base: number, step = 1): BiValues => {
  const total = rest + step
  const carried = Math.max(0, Math.floor(Math.round(total) / base))
  return [whole + carried, total - carried * base]
}

export const decrementBiValues = ([whole, rest]: BiValues, base: number, step = 1): BiValues => {
  const total = rest - step
  const borrowed = Math.max(0, Math.ceil(-Math.round(total) / base))
  return whole < borrowed ? [0, 0] : [whole - borrowed, total + borrowed * base]
}
