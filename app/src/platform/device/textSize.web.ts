/*
 * Derives the user's text scale from the page's root font size and shrinks texts that would
 * outgrow their limit.
 */
import { type StyleProp, StyleSheet, type TextStyle } from "react-native"

const USUAL_SIZE = 16

let scale: number | undefined
/** Read once, from the browser's settings. */
export const getTextScale = () => {
  scale ??= Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE || 1
  return scale
}
export const useTextScale = getTextScale

export const limitTextSize = (
  style: StyleProp<TextStyle>,
  largest = Number.POSITIVE_INFINITY,
): TextStyle | undefined => {
  // At a scale of 2, a largest of 1.5 gives 0.75: a size of 20 becomes 15.
  const share = largest / getTextScale()
  if (share >= 1) return undefined
  const { fontSize, lineHeight } = StyleSheet.flatten(style)
  return {
    fontSize: fontSize && fontSize * share,
    lineHeight: lineHeight && lineHeight * share,
  }
}
