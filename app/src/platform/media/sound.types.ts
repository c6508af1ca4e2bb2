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
  /** Called several times a second while it plays. */
  onProgress: () => void
  /** Also called when the system pauses or resumes: for a call, a headset, the lock screen. */
  onPlayingChange: (isPlaying: boolean) => void
  onEnd: () => void
  onFailure: (error: unknown) => void
  /** A press on the system's controls for jumping forward (1) or back (-1). */
  onJump: (direction: 1 | -1) => void
  /** A press on the system's control that closes the player. */
  onStop: () => void
}

/** Plays one recording at a time, with controls on the lock screen. */
export interface Sound {
  /** Replaces the last recording. */
  load: (source: SoundSource, start: { position: number; isPlaying: boolean }) => void
  play: () => void
  pause: () => void
  seek: (seconds: number) => void
  unload: () => void
  /** In seconds; the duration is 0 until it is known. */
  getProgress: () => { position: number; duration: number }
}
