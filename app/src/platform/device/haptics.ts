import { selectionAsync } from "expo-haptics"

/** A faint tick, for a value that changes under the finger. */
export const playSelection = () => {
  // Some devices have no motor.
  selectionAsync().catch(() => {})
}
