import type { PanResponderGestureState, ViewStyle } from "react-native"

/** In points. Shorter than what scroll views wait for, or the page would take a sideways drag. */
const DRAG_START = 6

export const isHorizontalDrag = ({ dx, dy }: PanResponderGestureState) =>
  Math.abs(dx) > DRAG_START && Math.abs(dx) > Math.abs(dy)

/** Tells browsers to scroll the page on vertical drags only and to select no texts meanwhile. */
export const horizontalDragStyle = { touchAction: "pan-y", userSelect: "none" } as ViewStyle
