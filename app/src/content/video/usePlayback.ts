import { useEffect, useRef, useState } from "react"
import { clamp } from "@/domain/numbers"
import { usePlayedVideo } from "@/platform/media/playedVideo"
import type { PlayedVideoSource } from "@/platform/media/playedVideo.types"
import { audioPlayer } from "../audio/audioPlayer"

const HIDE_MS = 3000
/** Longest wait for a player that doesn't tell that it has reached the wanted time. */
const SEEK_MS = 2000
/** From this share on, "play" begins anew. */
const OVER = 0.99
const ON_END_THRESHOLD_SECONDS = 1

/** Whether a player has reached the time to which it was sent, in seconds. */
export const hasLanded = (target: number, time: number) =>
  time >= target - 0.5 && time <= target + 1.5

const toShare = (value: number) => clamp(value, { min: 0, max: 1 })

/**
 * A seek begins with a finger on the bar. After its release, times of before are still on their way:
 * the bar follows the player again once it has landed.
 */
const useSeek = () => {
  const [isSeeking, setIsSeeking] = useState(false)
  const state = useRef<{ isSeeking: boolean; target?: number }>({ isSeeking: false })
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const set = (next: { isSeeking: boolean; target?: number }) => {
    clearTimeout(timer.current)
    state.current = next
    setIsSeeking(next.isSeeking)
  }
  const end = () => set({ isSeeking: false })
  return {
    isSeeking,
    start: () => set({ isSeeking: true }),
    aim: (target: number) => {
      set({ isSeeking: true, target })
      timer.current = setTimeout(end, SEEK_MS)
    },
    end,
    land: () => {
      if (state.current.target !== undefined) end()
    },
    /** Returns whether the bar may follow the player. */
    takeTime: (time: number) => {
      const { isSeeking, target } = state.current
      if (isSeeking && target !== undefined && hasLanded(target, time)) end()
      return !state.current.isSeeking
    },
  }
}

/** A video's controls and what they show. */
export const usePlayback = (
  source: PlayedVideoSource,
  onTogglePlay?: (isPlaying: true) => void,
) => {
  const [isPlaying, setIsPlaying] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const [duration, setDuration] = useState<number>()
  /** A share of the duration. */
  const [position, setPosition] = useState(0)
  const [areControlsVisible, setAreControlsVisible] = useState(true)
  const seek = useSeek()

  const { control, view } = usePlayedVideo(source, {
    onPlayingChange: setIsPlaying,
    onLoad: seconds => {
      if (Number.isFinite(seconds) && seconds > 0) setDuration(seconds)
    },
    onTime: time => {
      if (duration && seek.takeTime(time)) setPosition(toShare(time / duration))
    },
    onEnd: () => setAreControlsVisible(true),
    onSeeked: seek.land,
    onError: () => setHasFailed(true),
  })

  const reportPlay = useRef(onTogglePlay)
  reportPlay.current = onTogglePlay
  useEffect(() => {
    if (!isPlaying) return
    // Nothing on the screen would silence a recording that speaks at the same time.
    audioPlayer.pause()
    reportPlay.current?.(true)
    const timer = setTimeout(() => setAreControlsVisible(false), HIDE_MS)
    return () => clearTimeout(timer)
  }, [isPlaying])

  const toggle = () => {
    if (isPlaying) return control.pause()
    if (duration && control.getTime() >= OVER * duration) {
      setPosition(0)
      control.seek(0)
    }
    control.play()
  }

  const release = (value: number) => {
    const share = toShare(value)
    if (!duration) return seek.end()
    setPosition(share)
    setAreControlsVisible(true)
    seek.aim(share * duration)
    control.seek(share * duration)
  }

  return {
    view,
    isPlaying,
    hasFailed,
    duration,
    position,
    isSeeking: seek.isSeeking,
    isNearEnd: !!duration && (1 - position) * duration < ON_END_THRESHOLD_SECONDS,
    areControlsVisible,
    showControls: () => setAreControlsVisible(true),
    toggleControls: () => setAreControlsVisible(visible => !visible),
    toggle,
    startSeeking: seek.start,
    drag: (value: number) => setPosition(toShare(value)),
    release,
  }
}
