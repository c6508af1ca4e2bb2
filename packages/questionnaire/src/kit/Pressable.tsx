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
import { useTheme } from "./theme.tsx"

export type PressableProps = Omit<NativePressableProps, "style"> & {
  rippleColor?: string
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

export const Pressable = ({ rippleColor, style, ...props }: PressableProps) => {
  const { surface } = useTheme()
  return (
    <NativePressable
      role="button"
      android_ripple={{ color: rippleColor ?? surface.subtle, foreground: true }}
      {...props}
      style={({ hovered }: PressableStateCallbackType & { hovered?: boolean }) => [
        styles.clip,
        hovered && !props.disabled && styles.hovered,
        style,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  clip: { overflow: "hidden" },
  hovered: { opacity: 0.7, cursor: "pointer" },
})
