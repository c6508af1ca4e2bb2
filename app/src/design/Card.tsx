/*
 * Draws a surface that is pressable when it has a handler and isn't disabled, and a plain stack
 * otherwise. Both ways share the same default colour and radius.
 */
import { isDarkColor, parseThemeColor, useAccentColor } from "./colors"
import { Pressable, type PressableProps } from "./Pressable"
import { Stack, type StackProps } from "./Stack"
import { useDebouncedPress } from "./useDebouncedPress"

export type CardProps = StackProps & Omit<PressableProps, keyof StackProps>

/**
 * Kept apart so that cards without a press don't run these hooks.
 */
const PressableCard = ({ color = "primary", onPress, ...props }: PressableProps) => {
  const handlePress = useDebouncedPress(onPress)
  const accent = useAccentColor(props.accent ?? props.accentScope)
  // The ripple needs the real colour behind the theme name, which depends on the accent. If none
  // is found, the ripple for light surfaces is used.
  const background = parseThemeColor({ color, accent, group: "surface" })
  return (
    <Pressable
      {...props}
      color={color}
      onPress={handlePress}
      feedback="native"
      ripple={background && isDarkColor(background) ? "onDark" : "onLight"}
    />
  )
}

/**
 * The two branches are different components, so gaining or losing `onPress`, or a change of
 * `disabled`, mounts the children anew.
 */
export const Card = ({ color = "primary", radius = "xl", ...props }: CardProps) =>
  props.onPress && !props.disabled ? (
    <PressableCard {...props} color={color} radius={radius} />
  ) : (
    <Stack overflow="hidden" {...props} color={color} radius={radius} />
  )
