import type { PropsWithChildren } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import type { SurfaceColor } from "@/design/colors"
import { Stack, type StackProps } from "@/design/Stack"
import { type AccentName, borderRadius, colorTokens } from "@/design/tokens"

const GAP = 3

type OutlinedCardProps = PropsWithChildren<
  Omit<StackProps, "accentScope" | "color" | "children"> & {
    /** "inactive" for what was seen already. */
    outlineState?: "active" | "inactive"
    /** Of the inside; the outline keeps the accent around the card. */
    accentScope?: AccentName
    color?: SurfaceColor
    onPress?: () => void
    contentContainerStyle?: StyleProp<ViewStyle>
  }
>

/** A frame whose outline tells whether there is something new inside. */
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
