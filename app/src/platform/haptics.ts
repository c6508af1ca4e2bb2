import { ImpactFeedbackStyle, impactAsync, selectionAsync } from "expo-haptics"

const ignoreMissingMotor = () => undefined

/** A short knock, for an action that takes hold. */
export const playImpact = () => {
  impactAsync(ImpactFeedbackStyle.Light).catch(ignoreMissingMotor)
}

/** The faint tick of a value that changes under the finger. */
export const playSelection = () => {
  selectionAsync().catch(ignoreMissingMotor)
}
