/**
 * Plain arithmetic on numbers and on points in space; points are read-only triples, so the helpers
 * build a new one instead of changing what they get.
 */
export type Point = readonly [x: number, y: number, z: number]

export const mix = (from: number, to: number, part: number) => from + (to - from) * part
export const clamp = (value: number, min = 0, max = 1) => Math.min(max, Math.max(min, value))
/** From 0 to 1 between two edges, without a kink. */
export const ease = (from: number, to: number, value: number) => {
  // The edges may fall as well: from 1 to 0.15, a value of 1 gives 0 and a value of 0.15 gives 1.
  const part = clamp((value - from) / (to - from))
  return part * part * (3 - 2 * part)
}

/** Much quicker than `Math.hypot`. */
export const lengthOf = (x: number, y: number, z: number) => Math.sqrt(x * x + y * y + z * z)

export const add = (a: Point, b: Point, times = 1): Point => [
  a[0] + b[0] * times,
  a[1] + b[1] * times,
  a[2] + b[2] * times,
]

export const between = (a: Point, b: Point, part: number): Point => [
  mix(a[0], b[0], part),
  mix(a[1], b[1], part),
  mix(a[2], b[2], part),
]
