/*
 * Nests a card in an outlined frame with a thin gap between them. Layout props go to the outer
 * frame, while colour, press, label and testID go to the inner card, so the card is what users and
 * tests interact with.
 */
import type { PropsWithChildren } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import type { SurfaceColor } from "@/design/colors"
import { Stack, type StackProps } from "@/design/Stack"
import { type AccentName, borderRadius, colorTokens } from "@/design/tokens"

/**
 * Serves as the frame's padding and is taken off the inner card's radius, so that the two curves
 * run in parallel.
 */
const GAP = 3

type OutlinedCardProps = PropsWithChildren<
  Omit<StackProps, "accentScope" | "color" | "children"> & {
    /** "inactive" if it was seen already. */
    outlineState?: "active" | "inactive"
    /** The accent inside; the outline keeps that of the surroundings. */
    accentScope?: AccentName
    /**
     * Fills the inner card alone; without it the card is transparent and the gap looks the same as
     * the inside.
     */
    color?: SurfaceColor
    onPress?: () => void
    /**
     * Styles the inner card, whereas a style among the other props reaches the outer frame.
     */
    contentContainerStyle?: StyleProp<ViewStyle>
  }
>

/** A frame whose outline shows whether there is something new. */
export const OutlinedCard = ({
  outlineState = "active",
  accentScope,
  color,
  onPress,
  contentContainerStyle,
  children,
  "aria-label": label,
  testID,
  ...props
}: OutlinedCardProps) => (
  <Stack
    {...props}
    radius="xl"
    borderWidth={2}
    padding={GAP}
    borderColor={
      outlineState === "active"
        ? "accentPrimary"
        : `${colorTokens.content.secondary as `#${string}`}${colorTokens.primitives.opacity[50]}`
    }
  >
    <Card
      grow
      radius={borderRadius.xl - GAP}
      color={color ?? "transparent"}
      accentScope={accentScope}
      onPress={onPress}
      aria-label={label}
      testID={testID}
      style={contentContainerStyle}
    >
      {children}
    </Card>
  </Stack>
)
