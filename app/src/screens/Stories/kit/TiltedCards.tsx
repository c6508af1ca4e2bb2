/*
 * Lays out three cards of the same size. The two tilted ones are stretched over the container, and
 * only the top one takes part in the layout, so its content sets the height of all. The preview
 * card puts the excerpt of a text on such a stack.
 */
import type { PropsWithChildren } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import type { SurfaceColor } from "@/design/colors"
import { Text } from "@/design/Text"

import { toExcerpt } from "./excerpt"
import { getScaledFont } from "./getScaledFont"

/**
 * `style` applies to the container of all three cards, `innerStyle` to the top one only.
 * `colorDown` is the color of the lowest card, `colorUp` of the one in the middle.
 */
type TiltedCardsProps = PropsWithChildren<{
  style?: StyleProp<ViewStyle>
  innerStyle?: StyleProp<ViewStyle>
  colorUp?: SurfaceColor
  colorDown?: SurfaceColor
}>

/** A card on top of two tilted ones. */
export const TiltedCards = ({
  style,
  innerStyle,
  colorUp = "accentSecondary",
  colorDown = "accentPrimaryHeavyContrast",
  children,
}: TiltedCardsProps) => (
  <View style={style}>
    <Card color={colorDown} style={[StyleSheet.absoluteFill, styles.right]} />
    <Card color={colorUp} style={[StyleSheet.absoluteFill, styles.left]} />
    <Card style={innerStyle}>{children}</Card>
  </View>
)

/**
 * The text becomes a single paragraph before it is cut, so blank lines don't use up any of the
 * five lines shown.
 */
interface StoryContentPreviewCardProps {
  /** Markdown. */
  content: string
  style?: StyleProp<ViewStyle>
}

/** The first lines of a tip. */
export const StoryContentPreviewCard = ({ content, style }: StoryContentPreviewCardProps) => (
  <TiltedCards style={style} innerStyle={styles.preview}>
    <Text
      font="bodyLgBold"
      color="accentPrimary"
      numberOfLines={5}
      style={{ fontSize: getScaledFont("bodyLgBold") }}
    >
      {toExcerpt(content)}
    </Text>
  </TiltedCards>
)

/**
 * A rotation doesn't change the layout: the corners of the tilted cards reach beyond the
 * container, and a parent that clips would cut them off.
 */
const styles = StyleSheet.create({
  right: { transform: [{ rotate: "5deg" }] },
  left: { transform: [{ rotate: "-5deg" }] },
  preview: { padding: 24 },
})
