import { clamp } from "@/domain/numbers"

/** Points per millisecond from which a flick turns the page, however short it is. */
const FLICK_SPEED = 0.3

type Swipe = {
  /** The page on show when the finger went down. */
  index: number
  count: number
  /** The movement in points; positive to the right, where a swipe leads to the next index. */
  dx: number
  vx: number
  itemWidth: number
}

/**
 * The page that a swipe ends on. A swipe to the right leads to the next index, which is earlier in
 * time.
 */
export const pageAfterSwipe = ({ index, count, dx, vx, itemWidth }: Swipe) => {
  const isFlick = Math.abs(vx) > FLICK_SPEED && Math.sign(vx) === Math.sign(dx)
  const turns = isFlick || Math.abs(dx) > itemWidth / 2
  return clamp(turns ? index + Math.sign(dx) : index, { min: 0, max: count - 1 })
}

/** The pages to mount: those between the last two shown, and one on each side. */
export const mountedPages = (index: number, previous: number, count: number) => {
  const first = Math.max(Math.min(index, previous) - 1, 0)
  const last = Math.min(Math.max(index, previous) + 1, count - 1)
  return Array.from({ length: Math.max(last - first + 1, 0) }, (_, place) => first + place)
}
