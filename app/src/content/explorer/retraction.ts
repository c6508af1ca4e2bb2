/** Nothing beyond the ends of the list. */
export type ScrollPlace = number | undefined

const SMALLEST_JUMP = 4

/** Whether the header leaves or returns; nothing when it stays as it is. */
export const isRetracting = (last: ScrollPlace, next: ScrollPlace): boolean | undefined =>
  !last || !next || Math.abs(next - last) < SMALLEST_JUMP ? undefined : next > last
