import { DEVICE_CONSTANTS, type FontName, fontTokens } from "./tokens"

/** How wide a letter is on average, as a share of the font's size. */
const LETTER_WIDTH = 0.58

/** The first of the fonts in which a text fits into a width on one line; the last when none does. */
export const fitFont = (text: string, width: number, ...fonts: [FontName, ...FontName[]]) =>
  fonts.find(font => text.length * LETTER_WIDTH * fontTokens[font].fontSize <= width) ??
  fonts[fonts.length - 1]

/** For a text of several lines: the first font in which no word breaks in its middle. */
export const fitWords = (text: string, width: number, ...fonts: [FontName, ...FontName[]]) => {
  const words = text.split(/[\s-]/).sort((one, other) => other.length - one.length)
  return fitFont(words[0], width, ...fonts)
}

/** The largest heading that suits a title beside which so much of the screen's width is taken. */
export const titleFont = (title = "", taken = 112): FontName =>
  fitWords(title, DEVICE_CONSTANTS.SCREEN_WIDTH - taken, "h1", "h2", "h3", "h4")
