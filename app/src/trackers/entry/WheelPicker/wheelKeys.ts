import type { View } from "react-native"

export type WheelControls = {
  /** Moves by whole rows; infinity leads to the end. */
  moveBy: (rows: number) => void
  /** Turns by a fraction of a row. */
  turnBy: (rows: number) => void
}

/** Phones have neither arrow keys nor a mouse wheel. */
export const listenToKeysAndWheel = (
  _view: View | null,
  _controls: WheelControls,
): (() => void) | undefined => undefined
