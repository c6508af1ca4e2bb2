/*
 * Gives the shared Pressable a ripple in the theme's subtle surface colour, unless rippleColor is
 * passed.
 */
import { Pressable as PlainPressable, type PressableProps } from "@qel/theming"
import { useTheme } from "./theme.tsx"

export const Pressable = (props: PressableProps) => (
  <PlainPressable rippleColor={useTheme().surface.subtle} {...props} />
)
