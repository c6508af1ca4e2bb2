/*
 * Presents one expert: a picture in front of a coloured disc, the name and title, and a
 * description that can be unfolded. Whether it is unfolded is kept in the card's own state, so
 * several cards open and close independently.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import type { Expert } from "@/api/therapyRecords"
import { Card } from "@/design/Card"
import { Image } from "@/design/Image"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"

const HEIGHT = 180
/**
 * Grows with the window: 214.5 at a width of 390. The disc's style then pushes 45% of it, about
 * 96.5, below the card's edge and leaves about 118 above it.
 */
const DISC = 0.55 * DEVICE_CONSTANTS.WINDOW_WIDTH

/**
 * The accent comes from the caller and isn't part of the expert's data.
 */
type ExpertCardProps = Expert & { accent: AccentName }

export const ExpertCard = ({ accent, picture, name, title, description }: ExpertCardProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.LANDING.EXPERTS_SECTION",
  })
  // Folded means two lines; unfolded, the line limit becomes undefined, which lifts it.
  const [isExpanded, setIsExpanded] = useState(false)
  // The picture follows the disc and so is drawn over it. Without a description the whole
  // pressable is left out, toggle included.
  return (
    <Stack gap={12} accentScope={accent}>
      <Card height={HEIGHT} radius="md" color="accentTertiary" align="center">
        <View style={[styles.disc, { backgroundColor: colorTokens.accent[accent].primary }]} />
        {picture && <Image source={picture} contentFit="contain" style={StyleSheet.absoluteFill} />}
      </Card>
      <Stack>
        <Text font="bodyLgBold">{name}</Text>
        <Text color="accentPrimary">{title}</Text>
      </Stack>
      {description ? (
        <Pressable
          feedback="opacity"
          gap={8}
          aria-expanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          <Text numberOfLines={isExpanded ? undefined : 2}>{description}</Text>
          <Text font="bodyMdBold">{t(isExpanded ? "SEE_LESS" : "SEE_MORE")}</Text>
        </Pressable>
      ) : null}
    </Stack>
  )
}

const styles = StyleSheet.create({
  picture: {
    marginVertical: "auto",
    width: HEIGHT - 24,
    height: HEIGHT - 24,
    borderRadius: HEIGHT / 2,
  },
  disc: {
    position: "absolute",
    bottom: -0.45 * DISC,
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
  },
})
