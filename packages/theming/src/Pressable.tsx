/*
 * Wraps React Native's Pressable with a button role, an Android ripple and dimming under a
 * pointer. The caller's props are spread after the role and the ripple and can replace them, while
 * `style` is merged last so that it wins over the built-in styles.
 */
import type { Ref } from "react"
import {
  Pressable as NativePressable,
  type PressableProps as NativePressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from "react-native"

export type PressableProps = Omit<NativePressableProps, "style"> & {
  rippleColor?: string
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

/** A pressable with the platform's own feedback. */
export const Pressable = ({ rippleColor = "#00000012", style, ...props }: PressableProps) => (
  <NativePressable
    role="button"
    android_ripple={{ color: rippleColor, foreground: true }}
    {...props}
    style={({ hovered }: PressableStateCallbackType & { hovered?: boolean }) => [
      styles.clip,
      hovered && !props.disabled && styles.hovered,
      style,
    ]}
  />
)

/**
 * Clipping keeps the content inside rounded corners that the caller's style may add.
 */
const styles = StyleSheet.create({
  clip: { overflow: "hidden" },
  hovered: { opacity: 0.7, cursor: "pointer" },
})
