import { useVideoPlayer, type VideoPlayer, VideoView } from "expo-video"
import type { StyleProp, ViewStyle } from "react-native"

import { isMotionReduced } from "../device/motion"

export type VideoSource = { uri: string; headers?: Record<string, string> }

/** A silent video that plays in a loop and doesn't interrupt other sound. */
export const useLoopingVideo = (source: VideoSource): VideoPlayer =>
  useVideoPlayer(source, player => {
    player.loop = true
    player.muted = true
    player.audioMixingMode = "mixWithOthers"
    player.staysActiveInBackground = true
    // The first picture stands for users who have asked for less motion.
    if (!isMotionReduced()) player.play()
  })

type LoopingVideoViewProps = { player: VideoPlayer; style?: StyleProp<ViewStyle> }

export const LoopingVideoView = ({ player, style }: LoopingVideoViewProps) => (
  <VideoView
    player={player}
    contentFit="cover"
    nativeControls={false}
    fullscreenOptions={{ enable: false }}
    allowsPictureInPicture={false}
    focusable={false}
    style={style}
  />
)
