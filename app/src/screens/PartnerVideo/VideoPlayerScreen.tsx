/*
 * Plays a partner's video on a black screen, fitted to the window. On opening it pauses the app's
 * audio and starts a timer that marks the video as seen. The address is checked before the frame
 * is rendered; if it is refused, the black screen and the back button remain.
 */
import { useEffect } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, useWindowDimensions, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { audioPlayer } from "@/content/audio/audioPlayer"
import { BackButton } from "@/design/bars/BackButton"
import { LightStatusBar } from "@/design/bars/LightStatusBar"
import { colorTokens } from "@/design/tokens"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { VideoFrame } from "@/platform/media/videoFrame"

import { useAddVideoTracker } from "./useAddVideoTracker"
import { isSafeVideoAddress } from "./videoAddress"

/** In ms, after which a video counts as seen. */
const VIEW_DELAY = 120_000
/**
 * Width divided by height.
 */
const RATIO = 16 / 9

const VideoPlayerScreen = () => {
  const { t } = useTranslation()
  const { width, height } = useWindowDimensions()
  const { top, left } = useSafeAreaInsets()
  const { video } = useScreenParams(COMMON_SCREEN_STACK.VIDEO_PLAYER_SCREEN)
  const { mutate } = useAddVideoTracker()
  // The effect below depends on the id instead of the video object, so a new object for the same
  // video doesn't restart the timer.
  const id = video?.id

  // Pauses the audio player, as this screen doesn't show it.
  useEffect(audioPlayer.pause, [])
  useEffect(() => {
    // Compares with undefined, so that an id of 0 would count as well.
    if (id === undefined) return
    // Measures the time since the screen opened, not the time played.
    const timer = setTimeout(() => mutate({ partner_video: id }), VIEW_DELAY)
    // Leaving the screen before the two minutes are over cancels the timer, and the video isn't
    // marked.
    return () => clearTimeout(timer)
  }, [id, mutate])

  // Only one side is set, and the ratio gives the other. A window of 800 by 400 leads to a frame
  // about 711 wide and 400 high, one of 400 by 800 to a frame 400 wide and 225 high.
  const isLandscape = width > height
  return (
    <View style={styles.screen}>
      <LightStatusBar />
      <View style={{ aspectRatio: RATIO, ...(isLandscape ? { height } : { width }) }}>
        {video && isSafeVideoAddress(video.url) && (
          <VideoFrame address={video.url} title={t("EXPLORER.MEDIUM.WATCH")} />
        )}
      </View>
      <BackButton
        color="primaryInverse"
        style={[styles.back, { top: top + 16, left: left + 16 }]}
      />
    </View>
  )
}

export default VideoPlayerScreen

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#000000" },
  back: {
    position: "absolute",
    borderWidth: 1,
    borderColor: colorTokens.surface.subtleInverse,
    borderRadius: 16,
  },
})
