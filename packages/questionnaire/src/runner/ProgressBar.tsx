/*
 * Draws a bar whose filled part grows to the share of progress in the total. The animated value
 * outlives a change of props, so the bar continues from its present width and starts from zero
 * only when mounted.
 */
import { useEffect, useState } from "react"
import { Animated, type StyleProp, View, type ViewStyle } from "react-native"
import { createStyles } from "../kit/theme.tsx"

interface ProgressBarProps {
  progress: number
  total: number
  style?: StyleProp<ViewStyle>
}

const GROWTH_MS = 500

export const ProgressBar = ({ progress, total, style }: ProgressBarProps) => {
  const styles = useStyles()
  // Capped at a full bar: 3 of 4 gives 0.75, and 6 of 5 gives 1.
  const share = Math.min(progress / total, 1)
  const [grown] = useState(() => new Animated.Value(0))

  useEffect(() => {
    // Width is a layout property, which the native driver can't animate, hence the JavaScript one.
    const growth = Animated.timing(grown, {
      toValue: share,
      duration: GROWTH_MS,
      useNativeDriver: false,
    })
    growth.start()
    // Ends the old animation before one towards a new share begins, and on unmounting.
    return () => growth.stop()
  }, [grown, share])

  const width = grown.interpolate({ inputRange: [0, 1], outputRange: ["0%", "100%"] })
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={Math.min(progress, total)}
      style={[styles.track, style]}
    >
      <Animated.View style={[styles.fill, { width }]} />
    </View>
  )
}

const useStyles = createStyles(({ accent, borderRadius }) => ({
  track: {
    width: "100%",
    height: 4,
    overflow: "hidden",
    borderRadius: borderRadius.round,
    backgroundColor: accent.tertiary,
  },
  fill: { height: "100%", borderRadius: borderRadius.round, backgroundColor: accent.primary },
}))
