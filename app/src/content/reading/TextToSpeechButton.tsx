/*
 * Chooses between two ways to hear a text and shows the same floating button for both. A recording
 * with an address goes to the track player; without one, the markdown goes to useReadAloud, which
 * speaks it sentence by sentence. Each way has its own component, so the hooks of the other don't
 * run, and both hand their state to ListenButton, which fades in or out and picks its icon.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import type { Media } from "@/api/content/contentDocuments"
import { Fade } from "@/design/Fade"
import { IconButton } from "@/design/IconButton"
import { useMarginBottom } from "@/design/ScreenFrame"
import { useRouteName } from "@/navigation/useScreenParams"

import { useTrackPlayer } from "../audio/useTrackPlayer"
import { useReadAloud } from "./useReadAloud"

/** Clear of the bar with the tabs. */
const BOTTOM = 80 + 48

interface ListenButtonProps {
  isVisible: boolean
  isReading?: boolean
  label: string
  onPress: () => void
}

/**
 * A recording never passes isReading, so its button keeps the headphones and is not announced as
 * pressed.
 */
const ListenButton = ({ isVisible, isReading = false, label, onPress }: ListenButtonProps) => (
  <Fade isVisible={isVisible} style={[styles.place, { bottom: useMarginBottom(BOTTOM) }]}>
    <IconButton
      testID="readAloud"
      name={isReading ? "pause_fill" : "headphones"}
      size="lm"
      aria-label={label}
      aria-pressed={isReading}
      onPress={onPress}
    />
  </Fade>
)

interface VoiceProps {
  /** Markdown. */
  content: string
  /** Called before the reading starts. */
  onPress?: () => void
}

const VoiceButton = ({ content, onPress }: VoiceProps) => {
  const { t } = useTranslation()
  const { canRead, isReading, toggle } = useReadAloud(content)
  // The caller hears of a start and not of a stop. It has to come before toggle, which begins the
  // reading. Going on after a pause is a start too, so the caller is told again.
  const handlePress = () => {
    if (!isReading) onPress?.()
    toggle()
  }
  return (
    <ListenButton
      isVisible={canRead}
      isReading={isReading}
      label={t("COMMON.READ_ALOUD")}
      onPress={handlePress}
    />
  )
}

interface RecordingProps {
  url: string
  title: string
  author?: string
  artwork?: string
  onPress?: () => void
}

/** Only starts the recording: it is paused in the player that then appears. */
const RecordingButton = ({ url, title, author, artwork, onPress }: RecordingProps) => {
  const { t } = useTranslation()
  const origin = useRouteName()
  const { player, playbackState } = useTrackPlayer()
  // The player may be busy with another track, so the address is compared as well. The button is
  // hidden only while this very recording plays, and comes back when it is paused.
  const isPlaying = playbackState.state === "playing" && playbackState.activeTrack?.url === url
  const handlePress = () => {
    onPress?.()
    player.play({ url, title, artist: author, artwork, origin })
  }
  return (
    <ListenButton isVisible={!isPlaying} label={t("EXPLORE.TABS.LISTEN")} onPress={handlePress} />
  )
}

/**
 * The address is left out because it is taken from audio; the other details of a recording are
 * optional, since a voice doesn't need them.
 */
type TextToSpeechButtonProps = VoiceProps &
  Partial<Omit<RecordingProps, "url">> & {
    /** The text's own recording. */
    audio?: Media | null
  }

/** Floats over a text: plays its recording, or else reads it aloud where the device has a voice for it. */
export const TextToSpeechButton = ({
  content,
  audio,
  title = "",
  ...props
}: TextToSpeechButtonProps) =>
  audio?.url ? (
    <RecordingButton {...props} title={title} url={audio.url} />
  ) : (
    <VoiceButton content={content} onPress={props.onPress} />
  )

/**
 * The distance from the bottom is added at render, because it comes from a hook.
 */
const styles = StyleSheet.create({ place: { position: "absolute", right: 16 } })
