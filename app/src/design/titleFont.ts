import { DEVICE_CONSTANTS, type FontName } from "./tokens"

/** Letters of the largest heading that an alert shows on one line: each takes about 15.5 points. */
const LONGEST_WORD = (DEVICE_CONSTANTS.SCREEN_WIDTH - 112) / 15.5

/** The largest heading, or the next one for a word that would break in its middle. */
export const titleFont = (title = ""): FontName =>
  title.split(/[\s-]/).some(word => word.length > LONGEST_WORD) ? "h2" : "h1"
