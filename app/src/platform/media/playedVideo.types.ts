import type { VideoSource } from "./loopingVideo"

export interface PlayedVideoSource extends VideoSource {
  /** Plays as soon as it can. */
  playsAtOnce: boolean
}

/** All times in seconds. */
export interface VideoListeners {
  onPlayingChange: (isPlaying: boolean) => void
  onLoad: (duration: number) => void
  /** Called about once a second while it plays. */
  onTime: (time: number) => void
  onEnd: () => void
  /** Called when a seek has arrived. Not every player reports it. */
  onSeeked: () => void
  onError: () => void
}

export interface VideoControl {
  play: () => void
  pause: () => void
  seek: (time: number) => void
  getTime: () => number
}
