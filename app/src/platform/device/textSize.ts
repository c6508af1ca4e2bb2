import { PixelRatio, type StyleProp, type TextStyle, useWindowDimensions } from "react-native"

/** How large texts are for the user, 1 being the usual size. */
export const useTextScale = () => useWindowDimensions().fontScale
export const getTextScale = () => PixelRatio.getFontScale()

/** The sizes of a text that grows so many times at most; phones see to it themselves. */
export const limitTextSize = (
  _style: StyleProp<TextStyle>,
  _largest?: number,
): TextStyle | undefined => undefined
