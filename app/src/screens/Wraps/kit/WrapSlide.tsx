import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import type { SurfaceColor } from "@/design/colors"
import { LinearGradient } from "@/design/LinearGradient"
import { getGround } from "@/design/legible"
import { Stack, type StackProps } from "@/design/Stack"
import { type AccentName, colorTokens } from "@/design/tokens"

import { Story } from "../../Stories/player/Story"
import { SLIDE_MARGIN } from "./slideSizes"

interface WrapSlideProps extends StackProps {
  accent: AccentName
  /** The space below the content; 0 for content at the edge of the screen. */
  bottomSpace?: number
  /** Rendered behind everything else. */
  background?: ReactNode
  /** Rendered above everything else. */
  lock?: ReactNode
  /** Keeps the background plain, so that the lock can fade into it. */
  isLocked?: boolean
  onSwipeUp?: () => void
}

const stopColor = colorTokens.primitives.black
const SHADES = [
  { stopColor, offset: "0", stopOpacity: "0" },
  { stopColor, offset: "1", stopOpacity: "0.28" },
]

/** The layout of the recap's slides, on a gradient that keeps white text readable. */
export const WrapSlide = ({
  accent,
  bottomSpace = 16,
  background,
  lock,
  isLocked = !!lock,
  onSwipeUp,
  children,
  ...props
}: WrapSlideProps) => {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Story.Item
      accentScope={accent}
      color={getGround(accent) as SurfaceColor}
      overflow="hidden"
      onSwipeUp={onSwipeUp}
    >
      {!isLocked && <LinearGradient style={StyleSheet.absoluteFill} config={SHADES} />}
      {background}
      <Stack
        grow
        paddingTop={top + 24}
        paddingHorizontal={SLIDE_MARGIN}
        paddingBottom={bottomSpace && bottom + bottomSpace}
        {...props}
      >
        {children}
      </Stack>
      {lock}
    </Story.Item>
  )
}
