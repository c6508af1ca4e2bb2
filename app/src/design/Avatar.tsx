/*
 * Shows a square card holding a picture or, without one, a placeholder, initials or nothing. One
 * named size sets the card's width, the picture's size and the scale of the letters.
 */
import type { StyleProp, ViewStyle } from "react-native"
import { Card } from "./Card"
import type { Radius, SurfaceColor } from "./colors"
import { Image, type ImageSource } from "./Image"
import { Pictogram } from "./Pictogram/Pictogram"
import { Stack } from "./Stack"
import { Text } from "./Text"
import { type AccentName, fontTokens } from "./tokens"

/**
 * Widths in points. `lg` is also the size at which initials have the font size of the `h2` token.
 */
const SIZES = { xxs: 16, xs: 24, sm: 32, md: 40, lg: 48, xl: 64, xxl: 96 }

export type AvatarProps = {
  size?: keyof typeof SIZES
  radius?: Radius
  picture?: ImageSource
  /** Shown without a picture. */
  fallback?: "placeholder" | "initials"
  initials?: string
  accent?: AccentName
  color?: SurfaceColor
  onPress?: () => void
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
}

/**
 * What isn't taken out here goes on to the card, so `onPress` makes the avatar pressable.
 */
export const Avatar = ({
  size = "lg",
  radius = "round",
  picture,
  fallback,
  initials,
  style,
  ...cardProps
}: AvatarProps) => {
  const width = SIZES[size]

  const renderContent = () => {
    // A picture wins over any fallback.
    if (picture) return <Image source={picture} size={width} contentFit="cover" />
    if (fallback === "placeholder") return <Pictogram name="ChildBadge" size={width} />
    if (!fallback) return null
    // The font size grows in proportion to the width: `xl` gives 64 / 48, a third more than the
    // token, and `sm` gives 32 / 48, two thirds of it.
    const { fontFamily, fontSize } = fontTokens.h2
    return (
      <Stack grow align="center" justify="center">
        <Text
          font="inherit"
          aria-hidden
          allowFontScaling={false}
          style={{ fontFamily, fontSize: (fontSize * width) / SIZES.lg }}
        >
          {initials}
        </Text>
      </Stack>
    )
  }

  return (
    <Card {...cardProps} radius={radius} style={[{ aspectRatio: 1, width }, style]}>
      {renderContent()}
    </Card>
  )
}
