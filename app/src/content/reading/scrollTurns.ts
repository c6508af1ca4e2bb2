/** Smaller movements turn nothing. */
const TOLERANCE = 30

interface Scroll {
  isDown: boolean
  /** Where the reader turned last; it follows her as long as she goes on. */
  turn: number
}

export const START_OF_SCROLL: Scroll = { isDown: false, turn: 0 }

/** Tells the way down from the way up, whatever a finger trembles. */
export const followScroll = ({ isDown, turn }: Scroll, offset: number): Scroll => {
  const furthest = isDown ? Math.max(turn, offset) : Math.min(turn, offset)
  if (offset - furthest > TOLERANCE) return { isDown: true, turn: offset }
  if (furthest - offset > TOLERANCE) return { isDown: false, turn: offset }
  return { isDown, turn: furthest }
}
