/*
 * Holds the buttons that steer the shared audio player: play or pause, close, and a step in either
 * direction. They keep no state of their own; what they show comes from `useTrackPlayer`, and
 * presses go to the player.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { Icon } from "@/design/Icon/Icon"
import type { IconButtonProps } from "@/design/IconButton"
import { IconButton } from "@/design/IconButton"
import { PlayButton as PlayIconButton } from "@/design/PlayButton"
import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"

import { audioPlayer, getAudioProgress } from "./audioPlayer"
import { useTrackPlayer } from "./useTrackPlayer"

/** In seconds. */
const STEP = 10

/**
 * Any state other than "playing" shows the button as not playing, failures included. The label
 * read aloud is the title of the track.
 */
export const PlayButton = (props: Pick<IconButtonProps, "size" | "variant" | "style">) => {
  const { player, playbackState } = useTrackPlayer()
  return (
    <PlayIconButton
      {...props}
      testID="playAudio"
      isPlaying={playbackState.state === "playing"}
      aria-label={playbackState.activeTrack?.title}
      onPress={player.toggle}
    />
  )
}

export const KillButton = () => {
  const { t } = useTranslation()
  return (
    <IconButton
      testID="closeAudio"
      name="close"
      variant="secondary"
      aria-label={t("COMMON.CLOSE")}
      onPress={audioPlayer.stop}
    />
  )
}

export const TrackStepper = ({ variant }: { variant: "forward" | "backward" }) => {
  const { t } = useTranslation()
  const isForward = variant === "forward"
  // The position is read at the press and not while rendering, so it is up to date without
  // redrawing the button. From 42 it asks for 52 or 32. No bounds are applied here: at 4 a step
  // back asks for -6, and the player has to keep the place within the recording.
  const step = () => audioPlayer.seek(getAudioProgress().position + (isForward ? STEP : -STEP))
  return (
    <Pressable
      onPress={step}
      aria-label={t(isForward ? "COMMON.SECONDS_FORWARD" : "COMMON.SECONDS_BACK", { count: STEP })}
      align="center"
      justify="center"
      width={48}
      height={48}
      radius="round"
    >
      <Icon name="forward_media" size={40} style={!isForward && styles.mirrored} />
      <Text font="bodyXsBold" style={styles.seconds}>
        {STEP}
      </Text>
    </Pressable>
  )
}

/**
 * One icon serves both directions, flipped for the way back. The number lies over it as a sibling,
 * so it isn't mirrored along.
 */
const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  seconds: { position: "absolute" },
})
