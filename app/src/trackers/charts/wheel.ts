import type { View } from "react-native"

export type WheelTurn = {
  /** Distance of the pointer from the left edge of the view. */
  x: number
  /** Above 1 to zoom in. */
  scale: number
  /** Sideways movement in points. */
  distance: number
}

/** Phones have no wheel. */
export const listenToWheel = (
  _view: View | null,
  _onTurn: (turn: WheelTurn) => void,
): (() => void) | undefined => undefined
