import { clamp, type Range } from "@/domain/numbers"

/** A range as wide as the first, moved by a distance and held inside the full one. */
export const pannedRange = ([start, end]: Range, distance: number, full: Range): Range => {
  const shift = clamp(distance, { min: full[0] - start, max: full[1] - end })
  return [Math.max(start + shift, full[0]), Math.min(end + shift, full[1])]
}

/**
 * A range `scale` times narrower than the first, around the place at `focus` (0 at its start, 1 at
 * its end); each end stays inside the full range by itself. None when that leaves nothing to show.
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
