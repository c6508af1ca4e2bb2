/*
 * Draws a round button with a label, optional icons and a loader. The variant picks the colours of
 * surface, content and ripple from one table, and presses go through a debounce before they reach
 * the caller's handler. Loading, disabled and blocked all stop presses, but each looks different.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { type ContentColor, type SurfaceColor, useAccentColor } from "./colors"
import { Icon, type IconProps } from "./Icon/Icon"
import { Loader } from "./Loader"
import { Pressable, type PressableProps, type Ripple } from "./Pressable"
import { Text } from "./Text"
import { useDebouncedPress } from "./useDebouncedPress"

export type ButtonVariant =
  "primary" | "secondary" | "subtle" | "subtleInverse" | "accent" | "ghost" | "overlay"

/**
 * Without a `surface`, as for `ghost`, no surface colour is passed on. `ripple` has to suit the
 * surface: "onDark" for the dark ones.
 */
type Variant = { surface?: SurfaceColor; content: ContentColor; ripple: Ripple }

export const variantMap: Record<ButtonVariant, Variant> = {
  primary: { surface: "primaryInverse", content: "primaryInverse", ripple: "onDark" },
  secondary: { surface: "primary", content: "primary", ripple: "onLight" },
  subtle: { surface: "subtle", content: "primary", ripple: "onLight" },
  subtleInverse: { surface: "subtleInverse", content: "primaryInverse", ripple: "onDark" },
  accent: { surface: "accentTertiary", content: "primary", ripple: "onLight" },
  ghost: { content: "primary", ripple: "onLight" },
  overlay: { surface: "overlay", content: "primaryInverse", ripple: "onDark" },
}

/**
 * Heights are minimums, so a label of several lines makes the button taller. `md` is the one below
 * 44 points, so it gets the extra touch area: 6 + 32 + 6.
 */
const SIZES = {
  md: { minHeight: 32, paddingVertical: 4, paddingHorizontal: 12 },
  lg: { minHeight: 48, paddingVertical: 8, paddingHorizontal: 24 },
}

/** Brings the low button to a touch target of 44 points. */
const HIT_SLOP = { md: { top: 6, bottom: 6 }, lg: undefined }

/**
 * `color` is left out of the inherited props because it means something else here: the colour of
 * label and icons, not of the surface.
 */
export type ButtonProps = Omit<PressableProps, "color" | "children"> & {
  label?: ReactNode
  variant?: ButtonVariant
  size?: keyof typeof SIZES
  leftIcon?: IconProps
  rightIcon?: IconProps
  /**
   * Also ignores presses, and shows a loader in place of the content.
   */
  isLoading?: boolean
  /** Ignores presses without looking disabled. */
  blocked?: boolean
  color?: ContentColor
}

export const Button = ({
  label,
  variant = "primary",
  size = "md",
  leftIcon,
  rightIcon,
  isLoading = false,
  disabled = false,
  blocked = false,
  accent: ownAccent,
  color,
  onPress,
  alignSelf = "center",
  style,
  ...props
}: ButtonProps) => {
  // Repeated quick presses call `onPress` once, so a double tap doesn't submit twice.
  const handlePress = useDebouncedPress(onPress)
  const accent = useAccentColor(ownAccent)
  const { surface, content, ripple } = variantMap[variant]
  // An own colour replaces the variant's for text, icons and loader alike; the ripple still
  // follows the variant.
  const contentColor = color ?? content

  // What stands before the spread, `hitSlop` and `aria-busy`, can be replaced by the caller; what
  // stands after it can't. That keeps the debounced handler and the combined `disabled` in force.
  // The caller's `style` comes last and may override even the dimming.
  return (
    <Pressable
      hitSlop={HIT_SLOP[size]}
      aria-busy={isLoading}
      {...props}
      onPress={handlePress}
      disabled={disabled || isLoading || blocked}
      color={surface}
      accent={accent}
      ripple={ripple}
      radius="round"
      alignSelf={alignSelf}
      style={[styles.container, SIZES[size], disabled && styles.disabled, style]}
    >
      {isLoading && (
        <Loader size="sm" color={contentColor} accent={accent} style={StyleSheet.absoluteFill} />
      )}
      <View style={[styles.content, isLoading && styles.hidden]}>
        {leftIcon && <Icon color={contentColor} accent={accent} {...leftIcon} />}
        <Text
          font="bodyMdBold"
          color={contentColor}
          accent={accent}
          align="center"
          ignoreFontPadding
          style={styles.label}
        >
          {label}
        </Text>
        {rightIcon && <Icon color={contentColor} accent={accent} {...rightIcon} />}
      </View>
    </Pressable>
  )
}

/**
 * While loading, the content is made transparent instead of being removed, so the button keeps its
 * width under the loader.
 */
const styles = StyleSheet.create({
  container: { justifyContent: "center", minWidth: 80 },
  content: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 4 },
  // Leaves room for the icons when it takes several lines.
  label: { flexShrink: 1 },
  disabled: { opacity: 0.5 },
  hidden: { opacity: 0 },
})
