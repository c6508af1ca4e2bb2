import type { View } from "react-native"

export type WheelControls = {
  /** Moves on by whole rows; infinite for the ends. */
  moveBy: (rows: number) => void
  /** Turns freely by a share of a row. */
  turnBy: (rows: number) => void
}

/** Phones have neither arrow keys nor a mouse wheel. */
export const listenToKeysAndWheel = (
  _view: View | null,
  _controls: WheelControls,
): (() => void) | undefined => undefined
