import { type AudioStatus, createAudioPlayer, setAudioModeAsync } from "expo-audio"

import { captureException } from "../vendors/crashReporting"
import type { Sound, SoundEvents, SoundSource } from "./sound.types"

const CONTROLS = { showSeekForward: true, showSeekBackward: true }

const isWebAddress = (address?: string) => /^https?:/.test(address ?? "")

const getMetadata = ({ title, artist, album, artwork }: SoundSource) => ({
  title,
  artist,
  albumTitle: album,
  // The system loads it itself; without one it shows the app's icon.
  artworkUrl: isWebAddress(artwork) ? artwork : undefined,
})

/** The system's controls act by themselves; the listeners are called afterwards. */
export const openSound = (events: SoundEvents): Sound => {
  // Keeps the audio session: a locked phone would end it between two recordings.
  const player = createAudioPlayer(null, { keepAudioSessionActive: true })
  let isWanted = false
  let wasPlaying = false
  let isOnLockScreen = false
  /** Where to start once the recording is loaded. */
  let start: number | undefined

  setAudioModeAsync({
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    interruptionMode: "doNotMix",
  }).catch(captureException)

  const begin = async (position: number) => {
    start = undefined
    if (position > 0) await player.seekTo(position)
    if (isWanted) player.play()
  }

  const handleStatus = (status: AudioStatus) => {
    if (status.error) return events.onFailure(new Error(status.error))
    if (status.didJustFinish) {
      wasPlaying = false
      return events.onEnd()
    }
    if (start !== undefined) {
      if (status.isLoaded) begin(start).catch(events.onFailure)
      return
    }
    const isPlaying = status.timeControlStatus !== "paused"
    if (isPlaying !== wasPlaying) {
      wasPlaying = isPlaying
      events.onPlayingChange(isPlaying)
    }
    if (isPlaying) events.onProgress()
  }
  player.addListener("playbackStatusUpdate", handleStatus)

  const play = () => {
    isWanted = true
    if (start === undefined) begin(0).catch(events.onFailure)
  }
  const pause = () => {
    isWanted = false
    player.pause()
  }

  return {
    load: (source, { position, isPlaying }) => {
      // Android would go on playing by itself.
      player.pause()
      wasPlaying = false
      isWanted = isPlaying
      start = position
      player.replace({ uri: source.url, headers: source.headers })
      // In the background nothing may be silent for long.
      if (!position && isPlaying) begin(0).catch(events.onFailure)
      const metadata = getMetadata(source)
      if (isOnLockScreen) player.updateLockScreenMetadata(metadata)
      else player.setActiveForLockScreen(true, metadata, CONTROLS)
      isOnLockScreen = true
    },
    play,
    pause,
    seek: seconds => {
      if (start === undefined) player.seekTo(seconds).catch(captureException)
      else start = seconds
    },
    unload: () => {
      pause()
      player.clearLockScreenControls()
      isOnLockScreen = false
    },
    getProgress: () => ({ position: start ?? player.currentTime, duration: player.duration }),
  }
}
