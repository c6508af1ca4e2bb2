/** A recording, and what the system's own controls show of it. */
export interface SoundSource {
  url: string
  headers?: Record<string, string>
  title: string
  artist?: string
  album?: string
  artwork?: string
}

export interface SoundEvents {
  /** Several times a second while it plays. */
  onProgress: () => void
  /** Also when the system did it: for a call, a headset, the lock screen. */
  onPlayingChange: (isPlaying: boolean) => void
  onEnd: () => void
  onFailure: (error: unknown) => void
  /** The system's controls ask for a place further on (1) or further back (-1). */
  onJump: (direction: 1 | -1) => void
  /** The system's controls put the recording away. */
  onStop: () => void
}

/** One recording at a time, with its controls on the lock screen. */
export interface Sound {
  /** Takes the place of the last one. */
  load: (source: SoundSource, start: { position: number; isPlaying: boolean }) => void
  play: () => void
  pause: () => void
  seek: (seconds: number) => void
  unload: () => void
  /** In seconds; the duration is 0 as long as it isn't known. */
  getProgress: () => { position: number; duration: number }
}
