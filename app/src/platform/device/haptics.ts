import { selectionAsync } from "expo-haptics"

/** The faint tick of a value that changes under the finger. */
export const playSelection = () => {
  // Some devices have no motor.
  selectionAsync().catch(() => {})
}
