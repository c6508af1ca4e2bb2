/*
 * Connects a native video player to the app: a hook creates the player and passes its events on to
 * the listeners, and a component draws that same player. The hook returns a `control` for playing,
 * pausing and seeking, and the player itself as `view`, which must be handed to the component for
 * a picture to appear. Events reach whichever listeners the latest render brought. `onSeeked`
 * isn't called here.
 */
import { useVideoPlayer, type VideoPlayer, VideoView } from "expo-video"
import { useEffect, useMemo, useRef } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import type { PlayedVideoSource, VideoControl, VideoListeners } from "./playedVideo.types"

/** Plays a video with its sound, without the device's own controls. */
export const usePlayedVideo = (
  { playsAtOnce, ...source }: PlayedVideoSource,
  listeners: VideoListeners,
) => {
  const latest = useRef(listeners)
  // Written on each render, so the subscriptions below, made once per player, reach the newest
  // callbacks without being renewed.
  latest.current = listeners
  const player = useVideoPlayer(source, created => {
    created.showNowPlayingNotification = true
    // In seconds. At the default of 0 the player sends no `timeUpdate`, and `onTime` would stay
    // silent.
    created.timeUpdateEventInterval = 1
    if (playsAtOnce) created.play()
  })

  useEffect(() => {
    const subscriptions = [
      player.addListener("playingChange", event => latest.current.onPlayingChange(event.isPlaying)),
      player.addListener("sourceLoad", event => latest.current.onLoad(event.duration)),
      player.addListener("timeUpdate", event => latest.current.onTime(event.currentTime)),
      player.addListener("playToEnd", () => latest.current.onEnd()),
      player.addListener("statusChange", event => {
        if (event.status === "error") latest.current.onError()
      }),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [player])

  // Stays the same object as long as the player does, so effects can depend on it.
  const control = useMemo(
    (): VideoControl => ({
      play: () => player.play(),
      pause: () => player.pause(),
      seek: time => {
        player.currentTime = time
      },
      getTime: () => player.currentTime,
    }),
    [player],
  )
  return { control, view: player }
}

interface PlayedVideoViewProps {
  /** From `usePlayedVideo`. */
  view: VideoPlayer
  style?: StyleProp<ViewStyle>
}

export const PlayedVideoView = ({ view, style }: PlayedVideoViewProps) => (
  <VideoView
    player={view}
    contentFit="contain"
    nativeControls={false}
    fullscreenOptions={{ enable: false }}
    allowsPictureInPicture={false}
    style={style}
  />
)
