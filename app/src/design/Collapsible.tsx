/*
 * Shows a header that opens and closes the content under it. The body's height and the chevron are
 * animated separately, while `Fade` mounts and unmounts the content. The body is first laid out
 * naturally and measured; once that has settled, its height follows the animated value and each
 * new measurement moves it on.
 */
import { type PropsWithChildren, type ReactNode, useEffect, useState } from "react"
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"
import { Fade } from "./Fade"
import { Icon, type IconProps } from "./Icon/Icon"
import { Pressable } from "./Pressable"

export const ANIMATION_DURATION = 300

export type CollapsableProps = PropsWithChildren<{
  Header: ReactNode
  /**
   * Read at mount; a later change doesn't open or close the section.
   */
  mountOpened?: boolean
  /** "global": a press anywhere in the section toggles it. */
  toggleStrategy?: "global" | "header"
  /**
   * Called on each toggle with the new state, not at mount.
   */
  onStateChange?: (isOpen: boolean) => void
  iconConfig?: Partial<IconProps>
  style?: StyleProp<ViewStyle>
  headerStyle?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}>

const timing = { duration: ANIMATION_DURATION, easing: Easing.inOut(Easing.quad) }

export const Collapsable = ({
  Header,
  children,
  mountOpened = false,
  toggleStrategy = "global",
  onStateChange,
  iconConfig,
  style,
  headerStyle,
  contentContainerStyle,
}: CollapsableProps) => {
  const [isOpen, setIsOpen] = useState(mountOpened)
  // Undefined before the first layout. A height of 0 counts as measured, which is what a closed
  // section reports.
  const [contentHeight, setContentHeight] = useState<number>()
  /** Until then the section simply has the height of its content. */
  const [isSettled, setIsSettled] = useState(false)
  const height = useAnimatedValue(0)
  const openness = useAnimatedValue(mountOpened ? 1 : 0)

  const isMeasured = contentHeight !== undefined
  // Waits one animation's length after the first measurement. It depends on `isMeasured` and not
  // on the height, so content that grows meanwhile doesn't start the wait again.
  useEffect(() => {
    if (!isMeasured) return
    const timer = setTimeout(() => setIsSettled(true), ANIMATION_DURATION)
    return () => clearTimeout(timer)
  }, [isMeasured])

  // Opening runs this more than once: the closed content had height 0, so the first target is 0;
  // when the mounted children report 120, the body moves to 120. Content that changes its height
  // while open is followed in the same way.
  useEffect(() => {
    const target = isOpen ? (contentHeight ?? 0) : 0
    if (!isSettled) {
      // Keeps the value equal to the natural height, so that nothing jumps when the style begins
      // to use it.
      height.setValue(target)
      return
    }
    // The native driver can't animate layout properties such as height, so this one runs in
    // JavaScript.
    const move = Animated.timing(height, { toValue: target, ...timing, useNativeDriver: false })
    move.start()
    return () => move.stop()
  }, [isOpen, contentHeight, isSettled, height])

  // The chevron turns from here and not from an effect, so it stands still at mount, in the
  // position given by `mountOpened`.
  const toggle = () => {
    const next = !isOpen
    onStateChange?.(next)
    setIsOpen(next)
    Animated.timing(openness, {
      toValue: next ? 1 : 0,
      ...timing,
      useNativeDriver: NATIVE_DRIVER,
    }).start()
  }

  // Measures the inner view, not the animated one around it. Once out of the flow it keeps its
  // natural height even while the body is at 0.
  const storeHeight = ({ nativeEvent }: LayoutChangeEvent) =>
    setContentHeight(nativeEvent.layout.height)

  // -90 degrees when closed, 0 halfway and 90 when open.
  const rotate = openness.interpolate({ inputRange: [0, 1], outputRange: ["-90deg", "90deg"] })

  return (
    <Pressable
      feedback="none"
      // The header is the button that screen readers and the keyboard reach.
      accessible={false}
      tabIndex={-1}
      accessibilityRole="none"
      onPress={toggleStrategy === "global" ? toggle : undefined}
      style={style}
    >
      <Pressable
        feedback="none"
        hitSlop={{ top: 12, bottom: 12 }}
        aria-expanded={isOpen}
        onPress={toggle}
        style={[styles.header, headerStyle]}
      >
        {Header}
        <Animated.View style={{ transform: [{ rotate }] }}>
          <Icon name="chevron_right" {...iconConfig} />
        </Animated.View>
      </Pressable>
      <Animated.View style={isSettled && { height }}>
        <View onLayout={storeHeight} style={[styles.content, isSettled && styles.measured]}>
          <Fade isVisible={isOpen} duration={ANIMATION_DURATION} style={contentContainerStyle}>
            {children}
          </Fade>
        </View>
      </Animated.View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 16 },
  content: { width: "100%" },
  // Out of the flow, so that the body cuts the content while its height moves.
  measured: { position: "absolute" },
})
