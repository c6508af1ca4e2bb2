import type { Animated } from "react-native"

const BUTTON = 32
const SPACE = 16
const TITLE_BAR = 64
const FADE = 24

interface Scene {
  scrollY: Animated.Value
  /** The height of the area with the title, including the inset above it. */
  headerHeight: number
  /** The inset. */
  top: number
}

/**
 * Animated values that show the title in a bar, and keep the buttons visible, once the coloured
 * area has scrolled away.
 */
export const getTipMotion = ({ scrollY, headerHeight, top }: Scene) => {
  const covered = headerHeight - TITLE_BAR - top
  const actionsTop = headerHeight - BUTTON - SPACE
  const travel = Math.max(actionsTop - top - SPACE, 1)
  return {
    title: scrollY.interpolate({
      inputRange: [covered - FADE, covered],
      outputRange: [0, 1],
      extrapolate: "clamp",
    }),
    actionsTop,
    actionsY: scrollY.interpolate({
      inputRange: [0, travel],
      outputRange: [0, -travel],
      extrapolate: "clamp",
    }),
  }
}
