import type { NativeTouchEvent } from "react-native"

type Touches = readonly NativeTouchEvent[]

/** How far two fingers are apart: a pinch scales by what it becomes, divided by what it was. */
export const getPinchDistance = ([first, second]: Touches) =>
  Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY)

/** The place between them, from the left edge of the touched view. */
export const getPinchMiddle = ([first, second]: Touches) => (first.locationX + second.locationX) / 2
