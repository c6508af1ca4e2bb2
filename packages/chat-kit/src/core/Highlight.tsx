/*
 * Puts an animated layer of colour behind a row. The layer is created at the first highlight and
 * then stays mounted, as it has to be there to fade out.
 */
import { useEffect, useState } from "react"
import { Animated, StyleSheet } from "react-native"
import { useTheme } from "./theme.ts"

const HighlightColor = ({ isOn, startsAt }: { isOn: boolean; startsAt: number }) => {
  const { colors } = useTheme()
  const [opacity] = useState(() => new Animated.Value(startsAt))
  useEffect(() => {
    const springTo = (toValue: number) =>
      Animated.spring(opacity, { toValue, useNativeDriver: false })
    // Switching off first completes the rise to 1, so that even a very short highlight is seen
    // before it fades.
    const motion = isOn ? springTo(1) : Animated.sequence([springTo(1), springTo(0)])
    motion.start()
    return () => motion.stop()
  }, [isOn, opacity])
  const backgroundColor = colors.highlightedRowBackgroundColor
  return <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor, opacity }]} />
}

/** Colours the row behind a highlighted message, and fades out afterwards. */
export const Highlight = ({ isOn }: { isOn: boolean }) => {
  // A row that mounts highlighted starts in full colour, without a rise.
  const [startsAt] = useState(isOn ? 1 : 0)
  // Most rows are never highlighted, and there are many.
  const [isNeeded, setIsNeeded] = useState(isOn)
  if (isOn && !isNeeded) setIsNeeded(true)
  return isNeeded ? <HighlightColor isOn={isOn} startsAt={startsAt} /> : null
}
