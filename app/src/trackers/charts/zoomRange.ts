import { clamp, type Range } from "@/domain/numbers"

/** Moves a range by a distance, but not out of the full one. */
export const pannedRange = ([start, end]: Range, distance: number, full: Range): Range => {
  const shift = clamp(distance, { min: full[0] - start, max: full[1] - end })
  return [Math.max(start + shift, full[0]), Math.min(end + shift, full[1])]
}

/**
 * Makes a range `scale` times narrower around the point at `focus` (0 at its start, 1 at its end),
 * but not beyond the full range. Undefined when nothing would be left to show.
 */
export const zoomedRange = (
  range: Range,
  scale: number,
  focus: number,
  full: Range,
): Range | undefined => {
  const span = range[1] - range[0]
  const center = range[0] + focus * span
  const start = Math.max(center - (focus * span) / scale, full[0])
  const end = Math.min(center + ((1 - focus) * span) / scale, full[1])
  return start < end ? [start, end] : undefined
}
