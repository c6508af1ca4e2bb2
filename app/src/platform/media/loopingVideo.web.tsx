/*
 * Plays a silent video in a loop. `useLoopingVideo` creates the ref and obtains the address, and
 * `LoopingVideoView` attaches the ref to its `<video>`, so a player drives one view, and `play`
 * and `pause` do nothing before that is mounted. When motion is reduced, neither `autoPlay` nor
 * `play` starts the video.
 */
import { type RefObject, useMemo, useRef } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { isMotionReduced } from "../device/motion"
import { useFetchedMedia } from "./fetchedMedia"
import type { VideoSource } from "./loopingVideo"

type BrowserPlayer = {
  element: RefObject<HTMLVideoElement | null>
  address?: string
  play: () => void
  pause: () => void
}

export const useLoopingVideo = ({ uri, headers }: VideoSource): BrowserPlayer => {
  const element = useRef<HTMLVideoElement>(null)
  const address = useFetchedMedia(uri, headers)
  // The player stays the same object until the address changes, so an effect that depends on it
  // doesn't run on every render.
  return useMemo(
    () => ({
      element,
      address,
      // A browser that saves power refuses to play: the first picture stands.
      play: () => isMotionReduced() || element.current?.play().catch(() => undefined),
      pause: () => element.current?.pause(),
    }),
    [address],
  )
}

type LoopingVideoViewProps = { player: BrowserPlayer; style?: StyleProp<ViewStyle> }

export const LoopingVideoView = ({ player, style }: LoopingVideoViewProps) => (
  <View style={[styles.box, style]}>
    <video
      ref={player.element}
      src={player.address}
      autoPlay={!isMotionReduced()}
      loop
      muted
      playsInline
      tabIndex={-1}
      style={{ width: "100%", height: "100%", objectFit: "cover" }}
    />
  </View>
)

const styles = StyleSheet.create({ box: { overflow: "hidden" } })
