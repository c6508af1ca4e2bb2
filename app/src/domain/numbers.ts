export const clamp = (value: number, { min = -Infinity, max = Infinity }: Bounds) =>
  Math.max(min, Math.min(max, value))

export interface Bounds {
  min?: number
  max?: number
}

export type Range = readonly [number, number]

/** Maps a value from one range onto another and keeps it inside the second. */
export const clampInterpolation = (
  value: number,
  [inputStart, inputEnd]: Range,
  [outputStart, outputEnd]: Range,
) => {
  const share = inputEnd === inputStart ? 0 : (value - inputStart) / (inputEnd - inputStart)
  return outputStart + clamp(share, { min: 0, max: 1 }) * (outputEnd - outputStart)
}

/** The nearest multiple of a step. */
export const round = (value: number, step = 1) => Math.round(value / step) * step

/** The locales that write 3.5; the others write 3,5. */
const WITH_POINT = /^(en|es-MX)/

let decimalMark = "."

export const setNumberLocale = (locale: string) => {
  decimalMark = WITH_POINT.test(locale) ? "." : ","
}

/** Formats a number for reading. Don't parse or send the result. */
export const formatNumber = (value: number | string) => String(value).replace(".", decimalMark)
