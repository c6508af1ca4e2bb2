import { clamp } from "./space.ts"

/**
 * How the body looks at some weeks of amenorrhea; those between grow from one to the next. Lengths are
 * shares of the length from neck to seat.
 */
const GROWTH = {
  week: [4, 5, 6, 7, 8, 9, 10, 12, 14, 17, 21, 26, 31, 36, 40],
  /** Degrees by which the back is bent. */
  bend: [60, 130, 180, 175, 155, 130, 110, 94, 88, 82, 78, 76, 76, 78, 80],
  head: [0.2, 0.27, 0.36, 0.43, 0.5, 0.55, 0.58, 0.56, 0.53, 0.505, 0.49, 0.48, 0.475, 0.47, 0.47],
  girth: [
    0.2, 0.19, 0.2, 0.21, 0.22, 0.23, 0.24, 0.235, 0.23, 0.23, 0.235, 0.25, 0.275, 0.305, 0.325,
  ],
  tail: [0.2, 0.42, 0.6, 0.52, 0.36, 0.16, 0, 0, 0, 0, 0, 0, 0, 0, 0],
  arm: [0, 0.05, 0.16, 0.28, 0.42, 0.54, 0.64, 0.78, 0.87, 0.94, 0.97, 1, 1, 1, 1],
  leg: [0, 0.03, 0.12, 0.22, 0.34, 0.45, 0.56, 0.72, 0.83, 0.92, 0.97, 1, 1, 1, 1],
  /** Thickness of the limbs. */
  limb: [
    0.04, 0.06, 0.08, 0.085, 0.085, 0.08, 0.077, 0.075, 0.075, 0.078, 0.084, 0.094, 0.108, 0.124,
    0.136,
  ],
  /** From an embryo's bare head to a face with nose, lips and ears. */
  face: [0, 0, 0, 0.05, 0.15, 0.35, 0.55, 0.78, 0.9, 0.97, 1, 1, 1, 1, 1],
  /** Dark eyes, before lids close over them. */
  eye: [0, 0, 0.35, 0.8, 1, 0.9, 0.5, 0, 0, 0, 0, 0, 0, 0, 0],
  cheek: [0, 0, 0, 0, 0, 0.1, 0.15, 0.2, 0.25, 0.3, 0.4, 0.55, 0.75, 0.95, 1],
  fingers: [0, 0, 0, 0, 0.1, 0.4, 0.7, 1, 1, 1, 1, 1, 1, 1, 1],
}

export type Body = Record<keyof typeof GROWTH, number>

export const bodyAt = (week: number): Body => {
  const last = GROWTH.week.length - 1
  const found = GROWTH.week.findIndex(known => known >= week)
  const next = found < 0 ? last : Math.max(found, 1)
  const [from, to] = [GROWTH.week[next - 1], GROWTH.week[next]]
  const part = clamp((week - from) / (to - from))
  const entries = Object.entries(GROWTH).map(([name, values]) => [
    name,
    values[next - 1] + (values[next] - values[next - 1]) * part,
  ])
  return Object.fromEntries(entries)
}
