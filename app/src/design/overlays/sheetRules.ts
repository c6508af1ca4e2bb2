/** How far the sheet can be lifted above its resting place. */
export const OVERDRAG = 24

/** Below this height a sheet is still empty: it opens again once it has its content. */
const EMPTY_HEIGHT = 100

/** Whether a sheet that has just been measured slides up from below. */
export const opensAtHeight = (height: number, previousHeight: number) => {
  if (height === 0 || (height > EMPTY_HEIGHT && previousHeight > EMPTY_HEIGHT)) return false
  return previousHeight === 0 || Math.abs(height - previousHeight) >= 10
}

/** Decides what a sheet does that is released `offset` points below its resting place. */
export const releaseOutcome = ({
  offset,
  height,
  closeThresholdPercentage,
  preventClose,
}: {
  offset: number
  height: number
  closeThresholdPercentage: number
  preventClose: boolean
}) => {
  if (offset < closeThresholdPercentage * height) return "open"
  return preventClose ? "refused" : "closed"
}
