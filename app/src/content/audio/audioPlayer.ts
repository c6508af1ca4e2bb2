import { saveTrackProgress } from "@/api/content/viewedContent"
import { getQueryClient } from "@/api/http/queryClient"
import { getCachedToken, getValidTokens } from "@/api/session/tokens"
import { getImageAuthorization } from "@/design/mediaAuthorization"
import { clamp } from "@/domain/numbers"
import { openSound } from "@/platform/media/sound"
import type { Sound } from "@/platform/media/sound.types"
import { captureException } from "@/platform/vendors/crashReporting"
import { startListening } from "@/store/listeners"
import {
  type AudioPlayerState,
  type AudioProgress,
  type AudioTrack,
  audioPlayerCreators,
  selectActiveTrack,
} from "@/store/slices/audioPlayer"
import { TrackDescriptionModalCreators } from "@/store/slices/modal"
import { store } from "@/store/store"

/** In ms. */
const REPORT_INTERVAL = 15_000
/** In ms: so much is heard again after a crash. */
const KEEP_INTERVAL = 5_000
/** In seconds: an episode that was played this close to its end counts as heard. */
const LAST_WORDS = 5
/** In seconds, for the system's controls. */
const JUMP = 15
/** In seconds: a seek stays this far from the end, from where every recording still ends by itself. */
const LAST_MOMENT = 1

const getState = (): AudioPlayerState => store.getState().audioPlayer
const { setQueue, setProgress, setStatus, empty } = audioPlayerCreators

let sound: Sound | undefined
/** False after a restart or a failure: the store knows the recording, the sound doesn't. */
let isLoaded = false
let keptAt = 0
let reportedAt = 0
let lastReport = ""

export const getAudioProgress = (): AudioProgress => {
  const { position, duration } = getState()
  if (!sound || !isLoaded) return { position, duration }
  const current = sound.getProgress()
  return { ...current, duration: current.duration || duration }
}

const keepPlace = () => {
  keptAt = Date.now()
  if (isLoaded) store.dispatch(setProgress(getAudioProgress()))
}

/** Only episodes of a masterclass have a progress that the server keeps. */
const reportProgress = (hasEnded = false) => {
  const { id, masterclassId } = selectActiveTrack(store.getState()) ?? {}
  const { position, duration } = getAudioProgress()
  reportedAt = Date.now()
  if (!id || !masterclassId || (hasEnded && !duration)) return
  const report = `${id} ${position}`
  if (report === lastReport && !hasEnded) return
  lastReport = report
  const completed = duration > 0 && (hasEnded || duration - position < LAST_WORDS)
  const elapsed = completed ? 0 : Math.round(position)
  const progress = { track: id, elapsed, discard: false, completed }
  void saveTrackProgress(getQueryClient(), progress, masterclassId)
}

/** Before the recording is put away: what was heard since the last report counts, too. */
const reportPlace = () => {
  if (isLoaded && getAudioProgress().position > 0) reportProgress()
}

const handleProgress = () => {
  const now = Date.now()
  if (now - keptAt >= KEEP_INTERVAL) keepPlace()
  if (now - reportedAt >= REPORT_INTERVAL) reportProgress()
}

const handlePlayingChange = (isPlaying: boolean) => {
  if (!isLoaded) return
  keepPlace()
  store.dispatch(setStatus(isPlaying ? "playing" : "paused"))
}

const handleFailure = (error?: unknown) => {
  // What couldn't be loaded stands at 0, and the store knows better.
  if (getAudioProgress().position) keepPlace()
  isLoaded = false
  sound?.unload()
  store.dispatch(setStatus("failed"))
  // A browser's way to say that the network is gone.
  if (error instanceof Error && !(error instanceof TypeError)) captureException(error)
}

const getSound = () => {
  if (sound) return sound
  sound = openSound({
    onProgress: handleProgress,
    onPlayingChange: handlePlayingChange,
    onEnd: () => {
      reportProgress(true)
      finishTrack()
    },
    onFailure: handleFailure,
    onJump: direction => jump(direction * JUMP),
    onStop: stop,
  })
  startListening({
    predicate: (_, { auth }, { auth: before }) => before.isLogged && !auth.isLogged,
    effect: forget,
  })
  return sound
}

const load = (isPlaying: boolean) => {
  const track = selectActiveTrack(store.getState())
  if (!track) return
  if (!track.url) return handleFailure()
  const { auth, audioPlayer } = store.getState()
  const token = getCachedToken(getQueryClient()) ?? auth.token
  isLoaded = true
  getSound().load(
    {
      ...track,
      artwork: track.artwork || track.expertPhoto,
      headers: getImageAuthorization(track.url, token),
    },
    { position: audioPlayer.position, isPlaying },
  )
}

const resume = () => {
  if (!selectActiveTrack(store.getState())) return
  store.dispatch(setStatus("playing"))
  keptAt = Date.now()
  reportedAt = keptAt
  if (isLoaded) getSound().play()
  else load(true)
}

/** Goes on to the next recording, or waits at the beginning of the first one. */
const finishTrack = () => {
  const { tracks, index } = getState()
  const findFrom = (start: number) => tracks.findIndex(({ url }, place) => place >= start && url)
  const next = findFrom(index + 1)
  isLoaded = false
  store.dispatch(setQueue({ tracks, index: next > 0 ? next : findFrom(0) }))
  if (next <= 0) return load(false)
  // In the background nobody else has renewed the token.
  const track = selectActiveTrack(store.getState())
  void getValidTokens(getQueryClient())
    .catch(() => {})
    .then(() => {
      if (selectActiveTrack(store.getState()) === track) resume()
    })
}

const isSameTrack = (one: AudioTrack, other?: AudioTrack) =>
  one.masterclassId === other?.masterclassId &&
  (one.masterclassId ? one.id === other?.id : one.url === other?.url)

/** Plays a recording, alone or among others; one that is active already goes on where it stands. */
const play = (track?: AudioTrack, queue = track && [track], position = 0) => {
  if (track && queue && !isSameTrack(track, selectActiveTrack(store.getState()))) {
    const index = queue.findIndex(each => isSameTrack(track, each))
    if (index < 0) return
    reportPlace()
    isLoaded = false
    store.dispatch(setQueue({ tracks: queue, index, position }))
  }
  resume()
}

/** Loads a recording without starting it; one that is active already stays as it is. */
const prepare = (track: AudioTrack, position = 0) => {
  if (isSameTrack(track, selectActiveTrack(store.getState()))) return
  isLoaded = false
  store.dispatch(setQueue({ tracks: [track], index: 0, position }))
  load(false)
}

const pause = () => {
  keepPlace()
  sound?.pause()
  store.dispatch(setStatus("paused"))
}

const forget = () => {
  isLoaded = false
  sound?.unload()
  store.dispatch(empty())
  store.dispatch(TrackDescriptionModalCreators.hide())
}

const stop = () => {
  reportPlace()
  forget()
}

const seek = (seconds: number) => {
  const { duration } = getAudioProgress()
  const position = clamp(seconds, { min: 0, max: duration ? duration - LAST_MOMENT : undefined })
  if (isLoaded) sound?.seek(position)
  store.dispatch(setProgress({ position, duration }))
}

/** By seconds, as the system's controls do: beyond the end comes the next recording. */
const jump = (seconds: number) => {
  const { position, duration } = getAudioProgress()
  const { tracks, index } = getState()
  if (duration && position + seconds >= duration && index < tracks.length - 1) finishTrack()
  else seek(position + seconds)
}

/** The one player of the app. */
export const audioPlayer = {
  play,
  prepare,
  pause,
  toggle: () => (getState().status === "playing" ? pause() : resume()),
  stop,
  seek,
}
