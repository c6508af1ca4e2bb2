import type { ReactNode } from "react"
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Gradient } from "@/design/Gradient"
import { colorTokens } from "@/design/tokens"

type ElasticHeaderProps = {
  height?: number
  /** A picture or video that fills the header. */
  backgroundComponent: ReactNode
  scrollOffset?: Animated.Value
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Its background stretches when the page is pulled down and leaves slowly when it scrolls up. */
export const ElasticHeader = ({
  height = 400,
  backgroundComponent,
  scrollOffset,
  style,
  children,
}: ElasticHeaderProps) => {
  const follow = (outputRange: [number, number, number]) =>
    scrollOffset?.interpolate({
      inputRange: [-height, 0, height],
      outputRange,
      extrapolate: "clamp",
    })
  const translateY = follow([-height / 2, 0, 0.75 * height]) ?? 0
  const scale = follow([2, 1, 1]) ?? 1

  return (
    <View style={[{ height }, style]}>
      {/* Room to stretch above the header, and none to slide over what follows it. */}
      <View style={[styles.clip, { top: -height }]}>
        <Animated.View style={[styles.layer, { height, transform: [{ translateY }, { scale }] }]}>
          {backgroundComponent}
          <Gradient.Linear style={StyleSheet.absoluteFill}>
            <Gradient.Stop offset="0%" color="#000000" opacity={0} />
            <Gradient.Stop offset="25%" color="#000000" opacity={0} />
            <Gradient.Stop offset="80%" color="#000000" opacity={0.65} />
            <Gradient.Stop offset="100%" color="#000000" opacity={0.65} />
          </Gradient.Linear>
        </Animated.View>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  clip: { position: "absolute", left: 0, right: 0, bottom: 0, overflow: "hidden" },
  layer: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    // Keeps the white title readable until the picture is there.
    backgroundColor: colorTokens.accent.lilac.primary,
  },
})
