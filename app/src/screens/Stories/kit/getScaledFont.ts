import { DEVICE_CONSTANTS, type FontName, fontTokens } from "@/design/tokens"

export const IS_LOW_WINDOW = DEVICE_CONSTANTS.WINDOW_HEIGHT <= 670

/** The size of a text on a slide, slightly smaller on a low screen. */
export const getScaledFont = (font: FontName) =>
  fontTokens[font].fontSize * (IS_LOW_WINDOW ? 0.875 : 1)
