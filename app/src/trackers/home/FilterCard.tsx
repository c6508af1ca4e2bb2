import { StyleSheet } from "react-native"

import { Card, type CardProps } from "@/design/Card"
import { Image, type ImageSource } from "@/design/Image"
import { Text } from "@/design/Text"
import { type AccentName, DEVICE_CONSTANTS, fontTokens } from "@/design/tokens"

const ACCENTS = {
  category: "lilac",
  ageLevel: "sea",
  format: "mandarin",
} as const satisfies Record<string, AccentName>

export type FilterCardProps = CardProps & {
  title: string
  image?: ImageSource
  variant: keyof typeof ACCENTS
}

/** Kept free for the picture; on the narrowest phones words may reach over its edge. */
const PICTURE_SPACE = DEVICE_CONSTANTS.SCREEN_WIDTH < 360 ? 20 : 44
/** Divided by the letters of a word: the size at which it fits beside the picture. */
const WORD_SPACE = Math.min(180, (DEVICE_CONSTANTS.SCREEN_WIDTH / 2 - 52 - PICTURE_SPACE) / 0.63)

/** Starts with a smaller size for long words, as browsers can't fit a text to its box. */
const getFontSize = (title: string) =>
  Math.min(
    fontTokens.h4.fontSize,
    WORD_SPACE / Math.max(...title.split(" ").map(word => word.length)),
  )

/** The tile of a category, an age or a format of the content library. */
export const FilterCard = ({ title, image, variant, ...props }: FilterCardProps) => (
  <Card
    color="accentSecondary"
    accent={ACCENTS[variant]}
    height={90}
    padding={8}
    justify="flex-end"
    {...props}
  >
    {image ? <Image source={image} style={styles.image} /> : null}
    <Text
      font="h4"
      adjustsFontSizeToFit
      numberOfLines={title.includes(" ") ? 2 : 1}
      style={[styles.title, { fontSize: getFontSize(title) }]}
    >
      {title}
    </Text>
  </Card>
)

const styles = StyleSheet.create({
  image: { position: "absolute", top: 1, right: -32, width: 88, height: 88 },
  title: { marginRight: PICTURE_SPACE },
})
