/*
 * Shows the full-screen player as a bottom sheet, with cover, track texts, seek bar and buttons. A
 * flag in the store opens and closes it, so the mini player can do so without knowing this
 * component. The track comes from the player's state, and the parts inside read that same state
 * themselves, so a change of track needs no handling here.
 */
import { useEffect } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logScreenView } from "@/analytics/enrichment"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, DEVICE_CONSTANTS } from "@/design/tokens"
import { COMMON_SCREEN_STACK, HOME_STACK, MODALS_NAME } from "@/navigation/routes"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import type { AudioTrack } from "@/store/slices/audioPlayer"
import { TrackDescriptionModalCreators } from "@/store/slices/modal"

import { PlayButton, TrackStepper } from "./AudioPlayerControls"
import { AudioSeekBar } from "./AudioSeekBar"
import { TrackLines } from "./TrackLines"
import { useTrackPlayer } from "./useTrackPlayer"

/**
 * Taken from constants, so the sizes below don't follow a later change of the window.
 */
const { SCREEN_WIDTH, WINDOW_HEIGHT } = DEVICE_CONSTANTS

/**
 * The cover's colours by the screen the track was started from; other origins, or none, get
 * "lilac".
 */
const ACCENTS: Record<string, AccentName> = {
  [HOME_STACK.CHILD_PROGRESSION_SCREEN]: "mandarin",
  [HOME_STACK.PREGNANCY_PROGRESSION_SCREEN]: "sea",
  [COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN]: "sea",
}

const Cover = ({ origin, artwork, expertPhoto }: AudioTrack) => {
  // Articles show their own artwork, everything else the photo of the expert.
  const isArticle = origin === COMMON_SCREEN_STACK.POST_DETAIL_SCREEN
  return (
    <Stack
      accentScope={ACCENTS[origin ?? ""] ?? "lilac"}
      color="accentSecondary"
      radius="xl"
      overflow="hidden"
      style={styles.cover}
    >
      <Stack color="accentPrimary" radius="round" style={styles.disc} />
      <Image
        source={isArticle ? artwork : expertPhoto}
        contentFit={artwork ? "cover" : "contain"}
        style={StyleSheet.absoluteFill}
      />
    </Stack>
  )
}

/**
 * Fills the window and adds the safe insets itself, since the bottom sheet is told not to. With a
 * top inset of 47 the content starts at 63.
 */
const Sheet = ({ track, close }: { track: AudioTrack; close: () => void }) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack
      align="center"
      paddingHorizontal={24}
      style={{ height: WINDOW_HEIGHT, paddingTop: top + 16, paddingBottom: bottom + 32 }}
    >
      <Stack.Row alignSelf="stretch" align="center" gap={16} minHeight={44}>
        <IconButton
          testID="closeSheet"
          name="chevron_right"
          variant="ghost"
          aria-label={t("COMMON.CLOSE")}
          onPress={close}
          style={styles.down}
        />
        {track.album ? (
          <Text font="h2" role="heading" grow numberOfLines={2}>
            {track.album}
          </Text>
        ) : null}
      </Stack.Row>
      <Stack grow align="center" justify="center" gap={24}>
        <Cover {...track} />
        <Stack gap={4} align="center">
          <TrackLines font="h3" numberOfLines={2} />
        </Stack>
      </Stack>
      <Stack gap={16} align="center">
        <AudioSeekBar />
        <Stack.Row align="center" gap={32}>
          <TrackStepper variant="backward" />
          <PlayButton size="lg" variant="accent" />
          <TrackStepper variant="forward" />
        </Stack.Row>
      </Stack>
    </Stack>
  )
}

/** The player on the whole screen. */
export const TrackDescriptionModal = () => {
  const dispatch = useAppDispatch()
  const isVisible = useAppSelector(({ modal }) => modal.music.isVisible)
  const { activeTrack } = useTrackPlayer().playbackState
  // Only hides the sheet; the sound goes on and the mini player can open it again.
  const close = () => dispatch(TrackDescriptionModalCreators.hide())

  // Depends on the flag alone, so an opening is logged once and a change of track while the sheet
  // is open isn't logged again.
  useEffect(() => {
    const name = MODALS_NAME.AUDIO_MODAL
    if (isVisible) void logScreenView({ screenName: name, screenClass: name })
  }, [isVisible])

  // The flag isn't enough: without a track there is nothing to show, so the sheet also closes when
  // the player loses its track. The check around the content is still needed, as `Sheet` requires
  // a track.
  return (
    <BottomSheet
      testID="trackSheet"
      isVisible={isVisible && !!activeTrack}
      onClose={close}
      showHandle={false}
      withSafeInsets={false}
    >
      {activeTrack && <Sheet track={activeTrack} close={close} />}
    </BottomSheet>
  )
}

/**
 * The disc is larger than the cover and is clipped by it. On a screen 400 wide, the cover is 300
 * square and the disc 360, shifted 20 to the left and 140 below the bottom edge, so its top
 * reaches 220 of the 300. `down` turns the right-hand chevron so that it points downwards.
 */
const styles = StyleSheet.create({
  cover: { width: SCREEN_WIDTH * 0.75, height: SCREEN_WIDTH * 0.75 },
  disc: {
    position: "absolute",
    width: SCREEN_WIDTH * 0.9,
    height: SCREEN_WIDTH * 0.9,
    left: -SCREEN_WIDTH * 0.05,
    bottom: -SCREEN_WIDTH * 0.35,
  },
  down: { transform: [{ rotate: "90deg" }] },
})
