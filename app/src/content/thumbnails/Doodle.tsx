/*
 * Draws one of a fixed set of line drawings in the accent colour. The paths use a square of 48
 * units that is scaled to the size, so at the default 24 the stroke of 2.5 comes out 1.25 wide.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { parseThemeColor, useAccentColor } from "@/design/colors"
import { Stack } from "@/design/Stack"
import type { AccentName } from "@/design/tokens"
import { Path, Svg } from "@/platform/media/svg"

import { DoodleMap } from "./doodles"

/**
 * The order of the entries decides which drawing a seed gives, so adding or moving one changes
 * existing pictures. The remainder wraps large seeds: with 10 drawings, 23 gives index 3. Seeds
 * must be whole and not negative to hit an entry.
 */
const DRAWINGS = Object.values(DoodleMap)

interface DoodleProps {
  /** The same seed always gives the same drawing. */
  seed: number
  size?: number
  accent?: AccentName
  style?: StyleProp<ViewStyle>
}

export const Doodle = ({ seed, size = 24, accent: ownAccent, style }: DoodleProps) => {
  const accent = useAccentColor(ownAccent)
  return (
    <Stack aria-hidden width={size} height={size} style={style}>
      <Svg viewBox="0 0 48 48" width={size} height={size}>
        <Path
          d={DRAWINGS[seed % DRAWINGS.length]}
          fill="none"
          stroke={parseThemeColor({ color: "accentPrimary", accent, group: "content" })}
          strokeWidth={2.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Stack>
  )
}
