/*
 * Draws the card of a session's film in layers, where later siblings lie over earlier ones: the
 * cover on the right, a large disc over the left, a gradient that darkens both, and on top the
 * play button with the texts. Without an onPress it is merely shown.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import type { LandingSession } from "@/api/therapyRecords"
import { Card } from "@/design/Card"
import { Gradient } from "@/design/Gradient"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

import { PlayButton } from "./PlayButton"

/**
 * A minimum only: a long description makes the card grow, and the cover follows because it is
 * pinned to top and bottom.
 */
const HEIGHT = 180

type VideoCardProps = Pick<LandingSession, "title" | "description" | "videoCover"> & {
  onPress?: () => void
  disabled?: boolean
}

/** A session's introduction. */
export const VideoCard = ({
  title,
  description,
  videoCover,
  onPress,
  disabled,
}: VideoCardProps) => {
  const { t } = useTranslation()
  return (
    <Card
      color="accentTertiary"
      radius="md"
      minHeight={HEIGHT}
      onPress={onPress}
      disabled={disabled}
      aria-label={`${t("COMMON.VIDEO")}, ${title}`}
    >
      <Image source={videoCover} contentFit="cover" style={styles.cover} />
      <View style={styles.disc} />
      <Gradient.Linear orientation="horizontal" style={StyleSheet.absoluteFill}>
        <Gradient.Stop offset="0%" color="#000000" opacity={0.45} />
        <Gradient.Stop offset="60%" color="#000000" opacity={0.35} />
        <Gradient.Stop offset="100%" color="#000000" opacity={0} />
      </Gradient.Linear>
      <Stack grow justify="space-between" padding={16} gap={16} width="72%">
        <PlayButton size="sm" />
        <Stack gap={4}>
          <Text font="bodyMdBold" color="primaryInverse">
            {title}
          </Text>
          {description ? (
            <Text font="bodySm" color="primaryInverse">
              {description}
            </Text>
          ) : null}
        </Stack>
      </Stack>
    </Card>
  )
}

/**
 * The disc is a circle since its radius is half of 400. Shifted by -150 it ends 250 from the left
 * edge, so it overlaps the cover wherever the card is wider than 625 or less, depending on where
 * the right 60% begins.
 */
const styles = StyleSheet.create({
  cover: { position: "absolute", top: 0, bottom: 0, right: 0, width: "60%" },
  disc: {
    position: "absolute",
    left: -150,
    top: -50,
    width: 400,
    height: 400,
    borderRadius: 200,
    backgroundColor: colorTokens.accent.lilac.primaryHeavyContrast,
  },
})
