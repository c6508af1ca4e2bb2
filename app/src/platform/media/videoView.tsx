import { VideoView as NativeVideoView, useVideoPlayer } from "expo-video"
import type { StyleProp, ViewStyle } from "react-native"
import type { VideoSource } from "./loopingVideo"

export type VideoViewProps = VideoSource & { style?: StyleProp<ViewStyle> }

/** Plays a video once, with its sound, as soon as it is shown. */
export const VideoView = ({ style, ...source }: VideoViewProps) => {
  const player = useVideoPlayer(source, created => {
    created.audioMixingMode = "auto"
    created.play()
  })
  return (
    <NativeVideoView
      player={player}
      contentFit="cover"
      fullscreenOptions={{ enable: false }}
      allowsPictureInPicture={false}
      style={style}
    />
  )
}
