import type { Animated } from "react-native"

export const COVER_HEIGHT = 200
/** From the lower edge of the cover up to the row of buttons. */
const FAVORITE_TRAVEL = COVER_HEIGHT - 32 - 2 * 16

type Range = [from: number, to: number]

/** Maps a range of scroll offsets to a range of values. */
const follow = (scrollY: Animated.Value, inputRange: Range, outputRange: Range) =>
  scrollY.interpolate({ inputRange, outputRange, extrapolate: "clamp" })

/** The animated values of everything that moves with the page. */
export const getMotion = (scrollY: Animated.Value) => ({
  /** The picture stands still while its frame leaves. */
  coverY: follow(scrollY, [0, COVER_HEIGHT], [0, COVER_HEIGHT]),
  favoriteY: follow(scrollY, [0, FAVORITE_TRAVEL], [FAVORITE_TRAVEL, 0]),
  /** Makes room for the favourite button. */
  shareX: follow(scrollY, [30, 110], [0, -40]),
  header: follow(scrollY, [150, 250], [0, 1]),
})
