import { type RefObject, useMemo, useRef } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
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
  return useMemo(
    () => ({
      element,
      address,
      // A browser in power-saving mode refuses to play: the first picture stays.
      play: () => element.current?.play().catch(() => undefined),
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
      autoPlay
      loop
      muted
      playsInline
      tabIndex={-1}
      style={{ width: "100%", height: "100%", objectFit: "cover" }}
    />
  </View>
)

const styles = StyleSheet.create({ box: { overflow: "hidden" } })
