import type { NativeTouchEvent } from "react-native"

type Touches = readonly NativeTouchEvent[]

/** The distance between two fingers. A pinch scales by its change. */
export const getPinchDistance = ([first, second]: Touches) =>
  Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY)

/** The middle between two fingers, from the left edge of the touched view. */
export const getPinchMiddle = ([first, second]: Touches) => (first.locationX + second.locationX) / 2
