import type { PanResponderGestureState, ViewStyle } from "react-native"

/** Less than scroll views wait for, so that a sideways drag isn't lost to the page. */
const DRAG_START = 6

export const isHorizontalDrag = ({ dx, dy }: PanResponderGestureState) =>
  Math.abs(dx) > DRAG_START && Math.abs(dx) > Math.abs(dy)

/** Tells browsers to scroll the page on vertical drags only and to select no texts meanwhile. */
export const horizontalDragStyle = { touchAction: "pan-y", userSelect: "none" } as ViewStyle
