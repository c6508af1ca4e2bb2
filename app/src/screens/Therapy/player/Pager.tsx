import { type ReactNode, useEffect, useState } from "react"
import { Animated, Easing, StyleSheet, View, type ViewStyle } from "react-native"

import { Metrics } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue, useReducedMotion } from "@/platform/device/motion"

const { width } = Metrics
const TURN = 300
/** Keeps the keyboard of a browser out; phones don't know it. */
const UNREACHABLE = { visibility: "hidden" } as ViewStyle

interface PagerProps {
  index: number
  pages: readonly ReactNode[]
}

/** Pages side by side, of which one is shown. Only its owner turns them. */
export const Pager = ({ index, pages }: PagerProps) => {
  const offset = useAnimatedValue(-width * index)
  const isStill = useReducedMotion()
  /** Where the last turn has ended: until the next one has, both pages are seen. */
  const [settled, setSettled] = useState(index)
  useEffect(() => {
    const turn = Animated.timing(offset, {
      toValue: -width * index,
      duration: isStill ? 0 : TURN,
      easing: Easing.out(Easing.quad),
      useNativeDriver: NATIVE_DRIVER,
    })
    turn.start(({ finished }) => finished && setSettled(index))
    return () => turn.stop()
  }, [index, offset, isStill])
  return (
    <View style={styles.window}>
      <Animated.View
        style={[styles.row, { width: width * pages.length, transform: [{ translateX: offset }] }]}
      >
        {pages.map((page, place) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
            key={place}
            aria-hidden={place !== index}
            importantForAccessibility={place === index ? "auto" : "no-hide-descendants"}
            style={[
              styles.page,
              place !== index && styles.passive,
              place !== index && place !== settled && UNREACHABLE,
            ]}
          >
            {page}
          </View>
        ))}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: "hidden" },
  row: { flex: 1, flexDirection: "row" },
  page: { width },
  passive: { pointerEvents: "none" },
})
