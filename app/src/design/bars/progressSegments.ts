import { clampInterpolation } from "@/domain/numbers"

/** What each of several bars in a row shows of one progress, in per cent. */
export const splitProgress = (progress: number, count: number) =>
  Array.from({ length: count }, (_, index) =>
    clampInterpolation(progress, [(index * 100) / count, ((index + 1) * 100) / count], [0, 100]),
  )

/** When each bar fills, so that all fill one after the other at one speed. */
export const planFilling = (
  segments: readonly number[],
  { duration, delay }: { duration: number; delay: number },
) => {
  let start = delay
  return segments.map(segment => {
    const timing = { delay: start, duration: (segment / (100 * segments.length)) * duration }
    start += timing.duration
    return timing
  })
}
