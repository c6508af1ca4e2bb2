/*
 * Draws the card of an expert's catalogue in one of two layouts, a wide row or a narrow column.
 * `ProGuideCard` only picks the layout; both take the same props, and what they don't use
 * themselves, such as `onPress`, goes on to `Card`.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import { Card, type CardProps } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image, type ImageSource } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { TextBold } from "@/design/TextBold"
import type { AccentName } from "@/design/tokens"

export type ProGuideCardProps = Omit<CardProps, "children"> & {
  /** The compact one stands beside others. */
  variant?: "default" | "compact"
  /**
   * Sets the scope from which the card and its disc take their accent colours.
   */
  accent: AccentName
  title: string
  name: string
  /** Can hold bold parts. */
  description: string
  picture: ImageSource
}

/**
 * Height of the card and size of the square picture, so that the picture fills the row from top to
 * bottom.
 */
const HEIGHT = 124

/**
 * Has no room for the expert's name; it is taken out under `_` so that it doesn't reach `Card`
 * with the other props. Those are spread first, so a caller can't change the accent scope, colour,
 * height or direction set here.
 */
const ProGuideCardDefault = ({
  accent,
  title,
  name: _,
  description,
  picture,
  ...props
}: Omit<ProGuideCardProps, "variant">) => {
  const { t } = useTranslation()
  return (
    <Card {...props} accentScope={accent} color="accentSecondary" height={HEIGHT} direction="row">
      <Stack color="accentPrimary" radius="round" style={styles.sideDisc} />
      <Image source={picture} size={HEIGHT} contentFit="contain" />
      <Stack grow padding={12} gap={4}>
        <Text font="h3" numberOfLines={1} adjustsFontSizeToFit>
          {title}
        </Text>
        <TextBold font="bodySm" numberOfLines={3}>
          {description}
        </TextBold>
        <Stack.Row align="center" justify="flex-end" marginTop="auto">
          <Text font="bodySmBold">{t("COMMON.LEARN_MORE")}</Text>
          <Icon name="chevron_right" size={16} />
        </Stack.Row>
      </Stack>
    </Card>
  )
}

/**
 * Shows the name and drops the description. `marginTop="auto"` pushes the picture to the bottom,
 * so pictures line up when neighbours of equal height have titles of different length.
 */
const ProGuideCardCompact = ({
  accent,
  title,
  name,
  description: _,
  picture,
  ...props
}: Omit<ProGuideCardProps, "variant">) => (
  <Card {...props} accentScope={accent} color="accentSecondary" align="center">
    <Stack padding={8} paddingTop={12} gap={4}>
      <Text font="h4" align="center">
        {title}
      </Text>
      <Text font="bodySm" align="center">
        {name}
      </Text>
    </Stack>
    <Stack alignSelf="stretch" align="center" marginTop="auto">
      <Stack color="accentPrimary" radius="round" style={styles.lowerDisc} />
      <Image source={picture} aspectRatio={1} contentFit="contain" style={{ width: "90%" }} />
    </Stack>
  </Card>
)

/** Leads to a catalogue of the app that an expert wrote. */
export const ProGuideCard = ({ variant = "default", ...props }: ProGuideCardProps) =>
  variant === "default" ? <ProGuideCardDefault {...props} /> : <ProGuideCardCompact {...props} />

/**
 * Each disc is drawn before its picture and so lies behind it. The side one spans -28 to 132
 * across, a little past the picture's 124, and reaches down to 180, below the card's edge.
 */
const styles = StyleSheet.create({
  sideDisc: { position: "absolute", width: 160, height: 160, left: -28, top: 20 },
  lowerDisc: { position: "absolute", width: "100%", aspectRatio: 1, top: "50%" },
})
