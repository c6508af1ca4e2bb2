/*
 * Plays a video in the browser's own video element, with the same hook and component as on the
 * phone. The hook asks for the media with its headers and gets an address for the element, which
 * may still be undefined. Hook and component share the element through a ref: the component fills
 * it, and the control reads it at each call. Until then play, pause and seek do nothing, and
 * `getTime` gives 0.
 */
import { type RefObject, useMemo, useRef } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { useFetchedMedia } from "./fetchedMedia"
import type { PlayedVideoSource, VideoControl, VideoListeners } from "./playedVideo.types"

export const usePlayedVideo = (
  { uri, headers, playsAtOnce }: PlayedVideoSource,
  listeners: VideoListeners,
) => {
  const element = useRef<HTMLVideoElement>(null)
  const address = useFetchedMedia(uri, headers, listeners.onError)
  // Needs no dependencies: the ref stays the same object, and its element is looked up at the time
  // of the call.
  const control = useMemo(
    (): VideoControl => ({
      // A browser in power-saving mode refuses to play: the first picture stays.
      play: () => element.current?.play().catch(() => undefined),
      pause: () => element.current?.pause(),
      seek: time => {
        if (element.current) element.current.currentTime = time
      },
      getTime: () => element.current?.currentTime ?? 0,
    }),
    [],
  )
  return { control, view: { element, address, playsAtOnce, listeners } }
}

/** In seconds. Seeking this far makes the browser find out how long a recording is. */
const FAR_BEYOND = 1e9

interface PlayedVideoViewProps {
  view: {
    element: RefObject<HTMLVideoElement | null>
    address?: string
    playsAtOnce: boolean
    listeners: VideoListeners
  }
  style?: StyleProp<ViewStyle>
}

/**
 * Errors of the element are passed on only once it has an address.
 */
export const PlayedVideoView = ({ view, style }: PlayedVideoViewProps) => {
  const { element, address, playsAtOnce, listeners } = view
  return (
    <View style={[styles.box, style]}>
      {/* biome-ignore lint/a11y/useMediaCaption: what people send one another has none */}
      <video
        ref={element}
        src={address}
        autoPlay={playsAtOnce}
        disablePictureInPicture
        playsInline
        tabIndex={-1}
        onPlay={() => listeners.onPlayingChange(true)}
        onPause={() => listeners.onPlayingChange(false)}
        onLoadedMetadata={({ currentTarget }) => {
          // Some recordings carry no length and report Infinity. The jump ends at their last
          // picture, and the browser then sends `durationchange` with the real length.
          if (currentTarget.duration === Infinity) currentTarget.currentTime = FAR_BEYOND
        }}
        onDurationChange={({ currentTarget }) => {
          // NaN and Infinity stop here, so `onLoad` gets only finite lengths.
          if (!Number.isFinite(currentTarget.duration)) return
          // Undoes the jump: if the length turns out to be 12 and the position is 12 or more, it
          // goes back to 0. A video that is still at its beginning is left alone.
          if (currentTarget.currentTime >= currentTarget.duration) currentTarget.currentTime = 0
          listeners.onLoad(currentTarget.duration)
        }}
        onTimeUpdate={({ currentTarget }) => listeners.onTime(currentTarget.currentTime)}
        onEnded={listeners.onEnd}
        onSeeked={listeners.onSeeked}
        onError={address ? listeners.onError : undefined}
        style={{ width: "100%", height: "100%", objectFit: "contain" }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: "hidden" } })
