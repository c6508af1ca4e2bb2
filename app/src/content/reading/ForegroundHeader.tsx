/*
 * Lays a title bar and a strip as high as the top inset over a page, both driven by one `progress`
 * value. The bar slides and fades in while the strip fades from the secondary surface colour to
 * the primary one. Touches pass through to what lies beneath, and screen readers skip it.
 */
import { Animated, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

const TITLE_HEIGHT = 64
const { surface } = colorTokens

interface ForegroundHeaderProps {
  title?: string
  /** From 0, hidden, to 1. */
  progress: Animated.AnimatedInterpolation<number>
}

/** Comes down behind the buttons once the title has left the page. */
export const ForegroundHeader = ({ title, progress }: ForegroundHeaderProps) => {
  const { top } = useSafeAreaInsets()
  // At 0.5 the bar sits 32 above its place, half opaque. It slides out from under the strip, which
  // is drawn after it and so covers it.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-TITLE_HEIGHT, 0] })
  return (
    <View aria-hidden pointerEvents="none" style={styles.frame}>
      <Animated.View
        style={[styles.bar, { marginTop: top, opacity: progress, transform: [{ translateY }] }]}
      >
        <Text font="h4" numberOfLines={1}>
          {title}
        </Text>
      </Animated.View>
      {/* The page disappears under the clock, never behind it. */}
      <View style={[styles.statusBar, { height: top }]}>
        <Animated.View style={[styles.statusBarColor, { opacity: progress }]} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { position: "absolute", top: 0, left: 0, right: 0, overflow: "hidden" },
  statusBar: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: surface.secondary,
  },
  statusBarColor: { flex: 1, backgroundColor: surface.primary },
  bar: {
    height: TITLE_HEIGHT,
    justifyContent: "center",
    // Beside the buttons.
    paddingLeft: 64,
    paddingRight: 104,
    backgroundColor: surface.primary,
  },
})
