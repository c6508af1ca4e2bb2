/*
 * Draws the name and its closing dot as vector shapes, each filled with a single colour that falls
 * back to a design token.
 */
import { Circle, Path, Svg } from "@/platform/media/svg"

import { colorTokens } from "./tokens"
import { OUTLINE, WORD_MARK } from "./wordMarkShape"

/**
 * Callers set only the width; the height follows from it, so the proportions of `WORD_MARK` are
 * kept at any size.
 */
export const WordMark = ({ width = WORD_MARK.width, color = colorTokens.content.primary }) => (
  <Svg
    width={width}
    height={(width * WORD_MARK.height) / WORD_MARK.width}
    viewBox={`0 0 ${WORD_MARK.width} ${WORD_MARK.height}`}
  >
    <Path d={OUTLINE} fill={color} />
  </Svg>
)

/** The dot that closes the name. */
export const WordMarkDot = ({ size = 24, color = colorTokens.accent.lilac.primary }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Circle cx={12} cy={12} r={10} fill={color} />
  </Svg>
)
