/*
 * Plays one recording at a time through a single audio element, and connects it to the browser's
 * media controls. `load` clears the last recording, borrows a fetched file if the new one needs
 * headers, and then gives the element its address. As long as `start` holds a number the element
 * isn't ready: `play` and `seek` then only note the wish in `isWanted` and `start`, and `load`
 * acts on both when the address arrives. Once `start` is undefined they act on the element
 * directly, and its events go to the listeners.
 */
import { borrowMedia } from "./fetchedMedia"
import type { Sound, SoundEvents, SoundSource } from "./sound.types"

const nameOf = (error: unknown) => (error instanceof Error ? error.name : "")

const showSource = ({ title, artist, album, artwork }: SoundSource) => {
  if (!("mediaSession" in navigator)) return
  const icon = document.querySelector<HTMLLinkElement>("link[rel~=icon]")?.href
  const src = artwork || icon
  navigator.mediaSession.metadata = new MediaMetadata({
    title,
    artist,
    album,
    artwork: src ? [{ src }] : [],
  })
}

const connectControls = (handlers: Partial<Record<MediaSessionAction, () => void>>) => {
  if (!("mediaSession" in navigator)) return
  for (const [action, handler] of Object.entries(handlers)) {
    try {
      navigator.mediaSession.setActionHandler(action as MediaSessionAction, handler)
    } catch {
      // Not every browser knows every action.
    }
  }
}

/** An audio element sends no headers: protected recordings are fetched first. */
export const openSound = (events: SoundEvents): Sound => {
  const element = new Audio()
  let file: ReturnType<typeof borrowMedia> | undefined
  /** Counts the recordings: one that was replaced while it was being fetched doesn't start. */
  let turn = 0
  let isWanted = false
  /** Where to start; undefined once the element has the recording. */
  let start: number | undefined

  const play = () => {
    isWanted = true
    if (start !== undefined) return
    element.play().catch(error => {
      // The browser only plays after a press. The element reports other failures itself.
      if (nameOf(error) === "NotAllowedError") events.onPlayingChange(false)
    })
  }
  const pause = () => {
    isWanted = false
    element.pause()
  }

  const unload = () => {
    // Outdates a `load` that is still waiting. If the first one holds 1 and a second raises this
    // to 2, the first returns without touching the element.
    turn += 1
    isWanted = false
    // A number, not undefined, so that `play` doesn't try to start the empty element.
    start = 0
    element.removeAttribute("src")
    // Removing the attribute alone doesn't make the element let go of the old recording; this
    // does.
    element.load()
    file?.giveBack()
    file = undefined
    if ("mediaSession" in navigator) navigator.mediaSession.metadata = null
  }

  const load: Sound["load"] = async (source, { position, isPlaying }) => {
    unload()
    const own = turn
    isWanted = isPlaying
    start = position
    showSource(source)
    try {
      // Stored before the wait, so that an `unload` in the meantime can give it back.
      file = source.headers && borrowMedia(source.url, source.headers)
      const address = file ? await file.address : source.url
      if (turn !== own) return
      element.src = address
      // Read only now, as a `seek` during the fetch may have changed it.
      element.currentTime = start
      // Has to come before `play`, which returns early while a start is set.
      start = undefined
      if (isWanted) play()
    } catch (error) {
      // The failure of a recording that was already replaced concerns nobody.
      if (turn === own) events.onFailure(error)
    }
  }

  element.ontimeupdate = () => {
    // A seek while paused sends this event too.
    if (!element.paused) events.onProgress()
  }
  element.onplay = () => events.onPlayingChange(true)
  element.onpause = () => {
    // Browsers also send a pause right before the end, and one may arrive while recordings are
    // exchanged. Neither is reported.
    if (start === undefined && !element.ended) events.onPlayingChange(false)
  }
  element.onended = events.onEnd
  element.onerror = () => events.onFailure(element.error)
  connectControls({
    play,
    pause,
    stop: events.onStop,
    seekforward: () => events.onJump(1),
    seekbackward: () => events.onJump(-1),
  })

  return {
    load,
    play,
    pause,
    unload,
    seek: seconds => {
      if (start === undefined) element.currentTime = seconds
      else start = seconds
    },
    // A start that is still waiting counts as the position. The length is NaN without a recording
    // and Infinity for an endless one; both become 0.
    getProgress: () => ({
      position: start ?? element.currentTime,
      duration: Number.isFinite(element.duration) ? element.duration : 0,
    }),
  }
}
