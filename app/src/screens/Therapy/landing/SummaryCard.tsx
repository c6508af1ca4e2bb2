/*
 * Draws one session of the landing page's summary strip: a cover with a play button, and below it
 * the numbered label and the title. The whole card is a single press target, and what a press does
 * is left to the owner.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import type { LandingSession } from "@/api/therapyRecords"
import { Image } from "@/design/Image"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

import { PlayButton } from "../sessions/PlayButton"
import { type SessionRhythm, useRhythm } from "../useRhythm"
import { CARD_WIDTH } from "./Section"

/**
 * The disc is derived from it: 400 wide with a radius of 200 makes a full circle, and a top of 100
 * lets only its upper part rise into the lower half of the box.
 */
const HEIGHT = 200

type SummaryCardProps = SessionRhythm &
  Pick<LandingSession, "title" | "videoCover"> & { sessionNumber: number; onCardPress: () => void }

/** A session, and its film. */
export const SummaryCard = ({
  title,
  videoCover,
  sessionNumber,
  daysBetweenSessions,
  onCardPress,
}: SummaryCardProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.SESSIONS",
  })
  // Spread into the label's translation next to the session number.
  const rhythm = useRhythm(daysBetweenSessions)
  return (
    <Pressable feedback="opacity" onPress={onCardPress} width={CARD_WIDTH} gap={12}>
      <View style={styles.box}>
        <View style={styles.disc} />
        <Image source={videoCover} contentFit="cover" style={StyleSheet.absoluteFill} />
        <PlayButton />
      </View>
      <Stack gap={4}>
        <Text color="accentPrimary">{t("TITLE", { number: sessionNumber, ...rhythm })}</Text>
        <Text font="bodyLgBold">{title}</Text>
      </Stack>
    </Pressable>
  )
}

/**
 * The box clips the disc and the cover to its rounded corners. The order of drawing matters: the
 * cover lies over the disc, which shows only where the image leaves it free, and the play button
 * comes last to stay on top.
 */
const styles = StyleSheet.create({
  box: {
    height: HEIGHT,
    borderRadius: 16,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colorTokens.accent.lilac.tertiary,
  },
  disc: {
    position: "absolute",
    top: HEIGHT / 2,
    width: 2 * HEIGHT,
    height: 2 * HEIGHT,
    borderRadius: HEIGHT,
    backgroundColor: colorTokens.accent.lilac.primary,
  },
})
