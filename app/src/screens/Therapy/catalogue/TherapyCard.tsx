/*
 * Shows a therapy as a card with a looping film behind its title, and decides what a press does.
 * TherapyCard takes the programme apart for TherapyCardUI, which knows nothing of programmes and
 * just draws what it gets. useCardPress supplies the press: an explanation, the therapy already
 * under way, or the landing page.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import type { TherapyProgram, TherapyStatus } from "@/api/therapies"
import { THERAPY_TARGET } from "@/api/therapyRecords"
import { usePauseVideoOnFocusLoss } from "@/design/bars/ScrollingHeader/usePauseVideoOnFocusLoss"
import { Card } from "@/design/Card"
import { Gradient } from "@/design/Gradient"
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { THERAPY_STACK } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"
import { LoopingVideoView, useLoopingVideo } from "@/platform/media/loopingVideo"
import { useAppSelector } from "@/store/hooks"
import { useSelectAuthToken, useSelectCurrentTherapies } from "@/store/slices/user"

import { openTherapy } from "../openTherapy"
import { StatusTag } from "./StatusTag"

/**
 * A minimum, so a long description makes the card grow instead of being cut off.
 */
const CARD_HEIGHT = 340

/**
 * A component of its own because hooks can't be called conditionally: the player is created when
 * this is mounted, and a card without a film never needs one.
 */
const BackgroundVideo = ({ videoUrl }: { videoUrl: string }) => {
  const token = useSelectAuthToken()
  // The headers are worked out from both the address and the token, so the film can be requested
  // with the user's authorization.
  const player = useLoopingVideo({
    uri: videoUrl,
    headers: getImageAuthorization(videoUrl, token),
  })
  // Stops the film when the screen loses focus, as a screen further down the stack may stay
  // mounted.
  usePauseVideoOnFocusLoss(player)
  return <LoopingVideoView player={player} style={StyleSheet.absoluteFill} />
}

interface TherapyCardUIProps {
  onPress: () => void
  videoUrl: string
  title: string
  description?: string | null
  /**
   * Without a status the card has no tag in its corner.
   */
  status?: TherapyStatus
  style?: StyleProp<ViewStyle>
}

const TherapyCardUI = ({
  onPress,
  videoUrl,
  title,
  description,
  status,
  style,
}: TherapyCardUIProps) => {
  // Nothing plays under the splash.
  const canPlay = useAppSelector(({ appState }) => appState.splashScreenAnimationDone)
  // Film, gradient, tag and text are stacked in this order, so the text lies over the darker end
  // of the gradient. Until the film can play, the card's own colour shows through. The tag is
  // positioned absolutely and doesn't push the text.
  return (
    <Card
      onPress={onPress}
      color="accentPrimary"
      minHeight={CARD_HEIGHT}
      justify="flex-end"
      align="center"
      padding={16}
      paddingTop={56}
      gap={4}
      style={style}
    >
      {canPlay && videoUrl ? <BackgroundVideo videoUrl={videoUrl} /> : null}
      <Gradient.Linear style={StyleSheet.absoluteFill}>
        <Gradient.Stop offset="0%" color="primaryInverse" opacity={0} />
        <Gradient.Stop offset="40%" color="primaryInverse" opacity={0.1} />
        <Gradient.Stop offset="75%" color="primaryInverse" opacity={0.6} />
        <Gradient.Stop offset="100%" color="primaryInverse" opacity={0.75} />
      </Gradient.Linear>
      {status && (
        <Stack.Absolute top={16} left={16}>
          <StatusTag status={status} />
        </Stack.Absolute>
      )}
      <Text font="h2" color="primaryInverse" align="center">
        {title}
      </Text>
      {description ? (
        <Text font="bodyMdBold" color="primaryInverse" align="center">
          {description}
        </Text>
      ) : null}
    </Card>
  )
}

/** Leads to the programme, or tells for whom it is. */
const useCardPress = ({ slug, target, status }: TherapyProgram) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.CARD.UNAVAILABLE_ALERT" })
  const showPopup = usePopup()
  // Passed to the landing screen so that it knows where the user came from.
  const originScreen = useRouteName()
  // Matched by slug, but the redirection needs the id of the user's own entry, so the whole entry
  // is kept. It is undefined if the user doesn't follow this programme.
  const followed = useSelectCurrentTherapies().find(({ therapySlug }) => therapySlug === slug)
  return () => {
    // Checked first, so an unavailable programme doesn't open even if the user has an entry for
    // it.
    if (status === "unavailable") {
      // PATIENT gets the post-partum text and any other target the one about sleep. Without a
      // target the press does nothing.
      if (target) showPopup(t(target === THERAPY_TARGET.PATIENT ? "POST_PARTUM" : "SLEEP"))
    } else if (followed)
      openTherapy(THERAPY_STACK.REDIRECTION_SCREEN, { slug, therapyItemId: followed.id })
    else openTherapy(THERAPY_STACK.LANDING_SCREEN, { slug, originScreen })
  }
}

interface TherapyCardProps {
  therapy: TherapyProgram
  style?: StyleProp<ViewStyle>
}

/** One programme, over its film. */
export const TherapyCard = ({ therapy, style }: TherapyCardProps) => {
  // The default covers a title that is undefined, not one that is null.
  const { title = "", catchPhrase, video, status } = therapy
  // useCardPress is called among the props but on each render, as the rules of hooks demand. The
  // film's check needs both halves, because typeof null is "object" too.
  return (
    <TherapyCardUI
      onPress={useCardPress(therapy)}
      videoUrl={typeof video === "object" && video ? video.url : ""}
      title={title}
      description={catchPhrase}
      status={status}
      style={style}
    />
  )
}

// Compares therapy and style by reference, so a list should pass on the same programme object as
// long as nothing changed.
TherapyCard.Memo = memo(TherapyCard)

/** The card among what a text recommends. */
export const RecommendedTherapyCard = ({ therapy }: Pick<TherapyCardProps, "therapy">) => (
  <TherapyCard therapy={therapy} />
)
