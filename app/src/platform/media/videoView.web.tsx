/*
 * Plays a video in the browser: `useFetchedMedia` turns the address and its headers into the
 * source of a video element, which fills a box that clips whatever sticks out.
 */
import { StyleSheet, View } from "react-native"
import { useFetchedMedia } from "./fetchedMedia"
import type { VideoViewProps } from "./videoView"

export const VideoView = ({ uri, headers, style }: VideoViewProps) => (
  <View style={[styles.box, style]}>
    {/* biome-ignore lint/a11y/useMediaCaption: the user's own recording has none */}
    <video
      src={useFetchedMedia(uri, headers)}
      autoPlay
      controls
      controlsList="nofullscreen"
      disablePictureInPicture
      playsInline
      style={{ width: "100%", height: "100%", objectFit: "cover" }}
    />
  </View>
)

const styles = StyleSheet.create({ box: { overflow: "hidden" } })
