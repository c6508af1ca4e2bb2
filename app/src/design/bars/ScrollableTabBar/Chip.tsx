/*
 * Draws a rounded, pressable label in one of two looks, selected or not, for the chosen variant.
 * It holds no state: the caller passes `isSelected` and changes it in answer to a press.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import type { ContentColor, SurfaceColor } from "@/design/colors"
import { Pressable, type PressableProps, type Ripple } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

type ChipLook = { surface: SurfaceColor; content: ContentColor; ripple: Ripple }

/**
 * `satisfies` checks that each variant has both looks, yet keeps the exact keys, from which
 * `variant` takes its type. A variant added here can be used at once.
 */
const LOOKS = {
  primary: {
    selected: { surface: "primaryInverse", content: "primaryInverse", ripple: "onDark" },
    unselected: { surface: "subtle", content: "primary", ripple: "onLight" },
  },
  secondary: {
    selected: { surface: "primary", content: "primary", ripple: "onLight" },
    unselected: { surface: "subtleInverse", content: "primary", ripple: "onLight" },
  },
  danger: {
    selected: {
      surface: colorTokens.accent.danger.primaryContrast,
      content: "primaryInverse",
      ripple: "onLight",
    },
    unselected: { surface: "primary", content: "danger", ripple: "onLight" },
  },
} satisfies Record<string, { selected: ChipLook; unselected: ChipLook }>

export type ChipProps = Omit<PressableProps, "children"> & {
  label: string
  isSelected?: boolean
  variant?: keyof typeof LOOKS
  leftComponent?: ReactNode
}

export const Chip = ({
  label,
  isSelected = false,
  variant = "primary",
  leftComponent,
  style,
  ...props
}: ChipProps) => {
  // The annotation widens the exact literals of `LOOKS` to the colour types that `Pressable` and
  // `Text` share.
  const look: ChipLook = LOOKS[variant][isSelected ? "selected" : "unselected"]
  // Props before the spread are defaults that a caller can replace; `color`, `ripple` and `radius`
  // after it are fixed by the look. The hit slop adds 6 points above and below, so a chip of the
  // least height, 32, can be touched over 44.
  return (
    <Pressable
      hitSlop={{ top: 6, bottom: 6 }}
      aria-selected={isSelected}
      {...props}
      style={[styles.chip, props.disabled && styles.disabled, style]}
      color={look.surface}
      ripple={look.ripple}
      radius="round"
    >
      {leftComponent}
      <Text font="bodyMdBold" color={look.content}>
        {label}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    minHeight: 32,
    paddingHorizontal: 10,
    gap: 4,
  },
  disabled: { opacity: 0.5 },
})
