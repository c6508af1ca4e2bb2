import type { Animated } from "react-native"

const BUTTON = 32
const SPACE = 16
const TITLE_BAR = 64
const FADE = 24

interface Scene {
  scrollY: Animated.Value
  /** Of the band with the title, the inset above it included. */
  headerHeight: number
  /** The inset. */
  top: number
}

/** The title returns in a bar, and the buttons stay in sight, once their band has left the screen. */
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
