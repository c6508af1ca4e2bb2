/** Movements shorter than this don't count as a change of direction. */
const TOLERANCE = 30

interface Scroll {
  isDown: boolean
  /**
   * The offset from which a change of direction is measured: the furthest point of the current way.
   */
  turn: number
}

export const START_OF_SCROLL: Scroll = { isDown: false, turn: 0 }

/** Tells scrolling down from scrolling up, ignoring small movements. */
export const followScroll = ({ isDown, turn }: Scroll, offset: number): Scroll => {
  const furthest = isDown ? Math.max(turn, offset) : Math.min(turn, offset)
  if (offset - furthest > TOLERANCE) return { isDown: true, turn: offset }
  if (furthest - offset > TOLERANCE) return { isDown: false, turn: offset }
  return { isDown, turn: furthest }
}
