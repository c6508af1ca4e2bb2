/*
 * Wraps the platform's Pressable and computes its style from the press and hover state. Later
 * styles win, so an opacity in the caller's `style` replaces the dimming.
 */
import type { Ref } from "react"
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  type View,
  type ViewStyle,
} from "react-native"
import { useTheme } from "./theme.ts"

/**
 * Used when the theme has no hover style of its own. A disabled element gets neither.
 */
const HOVERED: ViewStyle = { opacity: 0.7, cursor: "pointer" }

export type PressableOpacityProps = Omit<PressableProps, "style"> & {
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

/** Dims while it is pressed. */
export const PressableOpacity = ({ style, ...props }: PressableOpacityProps) => {
  const { colors, componentStyles } = useTheme()
  return (
    <Pressable
      {...props}
      style={({ pressed, hovered }: PressableStateCallbackType & { hovered?: boolean }) => [
        { opacity: pressed ? colors.pressedOpacity : 1 },
        hovered && !props.disabled && (componentStyles.pressableHover ?? HOVERED),
        style,
      ]}
    />
  )
}
