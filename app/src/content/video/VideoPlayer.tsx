/*
 * Draws a video with controls over it and lets a failed one be tried again. The outer component
 * keeps a count of attempts and mounts the inner one under a key made of that count and the
 * address, so a retry or another address begins with fresh state. The inner one fixes the source
 * at mount, hands it to the playback hook and draws what comes back. The seek bar speaks in shares
 * from 0 to 1, and its callbacks feed the same hook, which turns them into seconds.
 */
import { type ComponentType, type PropsWithChildren, useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Fade } from "@/design/Fade"
import { Gradient } from "@/design/Gradient"
import { Slider, SliderHandle } from "@/design/inputs/Slider"
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { PlayButton } from "@/design/PlayButton"
import { Pressable } from "@/design/Pressable"
import { RetryButton } from "@/design/RetryButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"
import { PlayedVideoView } from "@/platform/media/playedVideo"
import { useSelectAuthToken } from "@/store/slices/user"
import { getFormattedTime } from "../audio/AudioSeekBar"
import { usePlayback } from "./usePlayback"

export type VideoPlayerProps = PropsWithChildren<{
  videoUri: string
  /** Plays as soon as it can; a later change does nothing. */
  play?: boolean
  style?: StyleProp<ViewStyle>
  /** Of what lies over the video. */
  contentStyle?: StyleProp<ViewStyle>
  /**
   * Applied after the style that fills the box, so it can override that.
   */
  videoViewStyle?: StyleProp<ViewStyle>
  /** Shown over the video in its last second, and when it can't be played. */
  EndComponent?: ComponentType
  /**
   * Called when playing begins, whether by a press or by itself. A pause isn't reported, hence the
   * argument that is never false.
   */
  onTogglePlay?: (isPlaying: true) => void
}>

/**
 * Gives an opacity that moves to 1 or 0 within `duration` milliseconds. Unlike `Fade` it leaves
 * the content mounted, so what is faded out must be kept from taking presses by other means.
 */
const useFade = (isVisible: boolean, duration: number) => {
  const opacity = useAnimatedValue(isVisible ? 1 : 0)
  useEffect(() => {
    const toValue = isVisible ? 1 : 0
    const fade = Animated.timing(opacity, { toValue, duration, useNativeDriver: NATIVE_DRIVER })
    fade.start()
    // Ends the running fade when its target changes or the component goes away; the next one
    // starts from the opacity reached so far.
    return () => fade.stop()
  }, [isVisible, duration, opacity])
  return opacity
}

/** In a browser a click on the bar would also press the video under it. */
const KEEP_CLICKS = {
  // That press would be `toggleControls`, so moving the slider could hide the slider itself.
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
}

/**
 * The inner component can't remount itself, so the wrapper passes in the way to do it.
 */
type PlayerProps = VideoPlayerProps & { onRetry: () => void }

const Player = ({
  videoUri,
  play = true,
  style,
  contentStyle,
  videoViewStyle,
  EndComponent,
  onTogglePlay,
  onRetry,
  children,
}: PlayerProps) => {
  const { t } = useTranslation()
  // Read on each render but used just for the first one's source. A retry mounts a new player,
  // which then takes the token of that moment.
  const token = useSelectAuthToken()
  // What is playing goes on when the session gets a new token.
  const [source] = useState(() => ({
    uri: videoUri,
    headers: getImageAuthorization(videoUri, token),
    playsAtOnce: play,
  }))
  // `source` is the same object on every render, so a new render alone never looks like another
  // video.
  const playback = usePlayback(source, onTogglePlay)
  // `duration` is undefined until a finite length above 0 has been reported; until then the button
  // shows its loader. `position` is a share: 0.25 of 80 seconds is shown as the time for 20.
  const { duration, position, areControlsVisible, isSeeking, hasFailed } = playback
  // A failure overrides hidden controls, since the message and the retry button lie in the same
  // overlay. The same condition decides about `pointerEvents` below; change both together.
  const opacity = useFade(areControlsVisible || hasFailed, 1000)
  // The button stays away after the finger has left the bar too, until the player reaches the
  // wanted time or the wait for it runs out.
  const buttonOpacity = useFade(!isSeeking, 300)

  // Later children lie over earlier ones: video, end component, shade, then the controls. While
  // the overlay takes no presses they fall through to this box, which brings the controls back;
  // with "box-none" just the overlay's children catch them.
  return (
    <Pressable
      role="none"
      accessible={false}
      feedback="none"
      onPress={playback.toggleControls}
      style={[styles.box, style]}
    >
      <PlayedVideoView view={playback.view} style={[StyleSheet.absoluteFill, videoViewStyle]} />
      <Animated.View
        // Hidden controls can't be pressed by mistake, but still be reached by keyboard.
        pointerEvents={areControlsVisible || hasFailed ? "box-none" : "none"}
        onFocus={playback.showControls}
        style={[styles.overlay, contentStyle, { opacity }]}
      >
        {EndComponent && (
          <Fade isVisible={playback.isNearEnd || hasFailed} style={StyleSheet.absoluteFill}>
            <EndComponent />
          </Fade>
        )}
        {/* Dark enough for white figures on a bright video. */}
        <Gradient.Linear height={96} style={styles.shade} pointerEvents="none">
          <Gradient.Stop offset={0} color="#000000" opacity={0} />
          <Gradient.Stop offset={0.25} color="#000000" opacity={0.55} />
          <Gradient.Stop offset={1} color="#000000" opacity={0.7} />
        </Gradient.Linear>
        {children}
        {hasFailed ? (
          <Stack gap={16} align="center" style={styles.middle}>
            <Text color="primaryInverse" align="center" role="alert">
              {t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR")}
            </Text>
            <RetryButton variant="secondary" onRetry={onRetry} />
          </Stack>
        ) : (
          <>
            <Animated.View
              pointerEvents={isSeeking ? "none" : "box-none"}
              style={[styles.middle, { opacity: buttonOpacity }]}
            >
              <PlayButton
                testID="playVideo"
                size="lg"
                variant="overlay"
                isPlaying={playback.isPlaying}
                isLoading={!duration}
                aria-label={t("COMMON.VIDEO")}
                onPress={playback.toggle}
              />
            </Animated.View>
            <View style={styles.bar} {...KEEP_CLICKS}>
              <Text color="primaryInverse" tabularNums>
                {duration ? getFormattedTime(position * duration) : "00:00"}
                <Text color="secondaryInverse" tabularNums>
                  {` / ${getFormattedTime(duration ?? 0)}`}
                </Text>
              </Text>
              <Slider
                testID="videoSeekBar"
                accessibilityLabel={t("COMMON.VIDEO")}
                value={position}
                thumb={<SliderHandle style={styles.thumb} />}
                minimumTrackTintColor={colorTokens.accent.mandarin.primary}
                maximumTrackTintColor={colorTokens.surface.subtleInverse}
                onSlidingStart={playback.startSeeking}
                onValueChange={playback.drag}
                onSlidingComplete={playback.release}
                style={styles.slider}
              />
            </View>
          </>
        )}
      </Animated.View>
    </Pressable>
  )
}

/** Plays a video, under controls that make room for it. */
export const VideoPlayer = (props: VideoPlayerProps) => {
  // Raising it turns the key from "0 uri" into "1 uri", so React drops the old player. `hasFailed`
  // is never set back to false in the hook, which makes this the way out of a failure.
  const [attempt, setAttempt] = useState(0)
  return (
    <Player
      key={`${attempt} ${props.videoUri}`}
      {...props}
      onRetry={() => setAttempt(count => count + 1)}
    />
  )
}

/**
 * Shade and bar are out of the flow, so they don't push the play button from the centre. The
 * slider's padding adds 42 points of height and its negative margins take back 24, so the bar
 * grows by 18.
 */
const styles = StyleSheet.create({
  box: { flex: 1, backgroundColor: "#000000" },
  overlay: {
    position: "absolute",
    inset: 0,
    padding: 16,
    alignItems: "center",
    justifyContent: "center",
  },
  middle: { alignItems: "center" },
  shade: { position: "absolute", left: 0, right: 0, bottom: 0 },
  bar: { position: "absolute", left: 0, right: 0, bottom: 0, padding: 16, gap: 4 },
  // High enough for a thumb in the dark.
  slider: { paddingVertical: 21, marginVertical: -12 },
  thumb: { width: 12, height: 12, backgroundColor: colorTokens.accent.mandarin.primary },
})
