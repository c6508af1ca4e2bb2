import { type PropsWithChildren, type RefObject, useEffect, useState } from "react"
import { Animated, Easing, Platform, type StyleProp, type ViewStyle } from "react-native"

/** The side to which the previous screen leaves. */
export type ExitDirection = "left" | "right" | "none"

type TransitionManagerProps = PropsWithChildren<{
  exitDirection: RefObject<ExitDirection>
  style?: StyleProp<ViewStyle>
}>

const DISTANCE = 48
const FROM = { left: DISTANCE, right: -DISTANCE, none: 0 }
const SLIDE_MS = 220

/**
 * Slides a screen in. Give it a `key` that changes with the screen. The previous one is removed at
 * once, so that it can't be pressed again.
 */
export const TransitionManager = ({ exitDirection, style, children }: TransitionManagerProps) => {
  const [from] = useState(() => FROM[exitDirection.current])
  const [progress] = useState(() => new Animated.Value(from ? 0 : 1))
  const [isThere, setIsThere] = useState(!from)

  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: 1,
      duration: SLIDE_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== "web",
    })
    slide.start(() => setIsThere(true))
    return () => slide.stop()
  }, [progress])

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] })
  return (
    <Animated.View
      style={[
        style,
        // The second of two quick taps must not answer the next question.
        { pointerEvents: isThere ? "auto" : "none" },
        { opacity: progress, transform: [{ translateX }] },
      ]}
    >
      {children}
    </Animated.View>
  )
}
