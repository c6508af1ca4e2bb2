/*
 * Provides a selectable row with a round badge and a label, and the frame that marks it as chosen.
 * ListTile hands its press and selection to SelectionBorder and leaves the remaining props to
 * Badge, which finds the picture.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { Card, type CardProps } from "@/design/Card"
import { Image, type ImageSource } from "@/design/Image"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"

const BADGE = 40
const { lilac } = colorTokens.accent

/**
 * The style goes to the outer View, so the frames move along with the card. The other card props
 * are spread last and can replace the default radius.
 */
type SelectionBorderProps = CardProps & {
  selected?: boolean
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** A card that is framed twice while it is chosen. */
export const SelectionBorder = ({
  selected = false,
  style,
  contentContainerStyle,
  ...card
}: SelectionBorderProps) => (
  <View style={style}>
    {selected && <View style={[styles.frame, styles.outer]} />}
    {selected && <View style={[styles.frame, styles.inner]} />}
    <Card radius="md" style={contentContainerStyle} {...card} />
  </View>
)

interface ListTileProps {
  label: string
  /** Address of an SVG drawing. */
  iconUri?: string | null
  image?: ImageSource
  pictogramName?: PictogramName
  selected?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

type BadgeProps = Pick<ListTileProps, "iconUri" | "image" | "pictogramName" | "selected">

/**
 * The first source that is given wins: drawing, then image, then pictogram; with none the circle
 * stays empty. Only the drawing is tinted, because the circle behind it turns to primaryContrast
 * when selected and would swallow a drawing of that same colour.
 */
const Badge = ({ iconUri, image, pictogramName, selected }: BadgeProps) => {
  if (iconUri) {
    const tint = selected ? colorTokens.content.primaryInverse : lilac.primaryContrast
    return <Image source={iconUri} size={24} contentFit="contain" tintColor={tint} />
  }
  if (image) return <Image source={image} size={BADGE} contentFit="cover" />
  return pictogramName ? <Pictogram name={pictogramName} size={BADGE} /> : null
}

/**
 * Without an onPress, aria-selected is undefined, so a tile that can't be pressed isn't announced
 * as a choice.
 */
export const ListTile = ({ label, selected, onPress, style, ...badge }: ListTileProps) => (
  <SelectionBorder
    style={style}
    selected={selected}
    onPress={onPress}
    aria-selected={onPress && selected}
  >
    <Stack.Row align="center" gap={12} padding={12} minHeight={64}>
      <Stack
        width={BADGE}
        height={BADGE}
        radius="round"
        overflow="hidden"
        align="center"
        justify="center"
        color={selected ? lilac.primaryContrast : lilac.tertiary}
      >
        <Badge {...badge} selected={selected} />
      </Stack>
      <Text font="bodyMdBold" grow>
        {label}
      </Text>
    </Stack.Row>
  </SelectionBorder>
)

/**
 * The frames are filled boxes drawn before the card, which covers all but their rims: 1 of the
 * inner one and, beyond it, 3 of the outer. The radii grow by the same 4 and 1 as the boxes, which
 * keeps the corners parallel.
 */
const styles = StyleSheet.create({
  frame: { position: "absolute" },
  outer: { inset: -4, borderRadius: borderRadius.md + 4, backgroundColor: lilac.secondary },
  inner: { inset: -1, borderRadius: borderRadius.md + 1, backgroundColor: lilac.primary },
})
