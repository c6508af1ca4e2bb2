/** In ms. An item doesn't end sooner than this after its story became active. */
export const MIN_STORY_MS = 5000

/** An item that was paused beyond this progress plays again. */
const REPLAY_FROM = 0.99

interface ProgressOptions {
  startValue: number
  endValue: number
  /** Milliseconds since the epoch. */
  startTime: number
  storyDurationMs: number
  onEnd: (isEnded: true) => void
}

/** Returns a function that tells the progress of an item. */
export const generateProgress = ({
  startValue,
  endValue,
  startTime,
  storyDurationMs,
  onEnd,
}: ProgressOptions) => {
  let hasEnded = false
  return () => {
    const elapsed = Date.now() - startTime
    if (elapsed < storyDurationMs) {
      const value = startValue + ((endValue - startValue) * elapsed) / storyDurationMs
      return { ended: false, value }
    }
    if (!hasEnded) {
      hasEnded = true
      onEnd(true)
    }
    return { ended: true, value: endValue }
  }
}

interface ItemOptions {
  storyDurationMs: number
  /** Called in every frame with the progress, from 0 to 1. */
  onProgress: (value: number) => void
  onEnd: () => void
}

/** The clock of an item. It starts with `resume`, and continues after a `pause`. */
export const createItemClock = ({ storyDurationMs, onProgress, onEnd }: ItemOptions) => {
  let value = 0
  let frame = 0
  const pause = () => cancelAnimationFrame(frame)
  const resume = () => {
    pause()
    const startValue = value < REPLAY_FROM ? value : 0
    const readProgress = generateProgress({
      startValue,
      endValue: 1,
      startTime: Date.now(),
      storyDurationMs: storyDurationMs * (1 - startValue),
      onEnd,
    })
    const draw = () => {
      const progress = readProgress()
      value = progress.value
      onProgress(value)
      if (!progress.ended) frame = requestAnimationFrame(draw)
    }
    frame = requestAnimationFrame(draw)
  }
  return { pause, resume }
}

/** Why a story is paused: a touch, the app in the background, or the button "Pause". */
export type HoldReason = "touch" | "background" | "button"

/** Pauses the active story while there is a reason to. */
export const createHolds = () => {
  const reasons = new Set<HoldReason>()
  const listeners = new Set<() => void>()
  const isHeld = () => reasons.size > 0
  return {
    isHeld,
    set: (reason: HoldReason, isOn: boolean) => {
      const wasHeld = isHeld()
      if (isOn) reasons.add(reason)
      else reasons.delete(reason)
      if (wasHeld !== isHeld()) for (const listener of listeners) listener()
    },
    /** Returns a function that stops listening. */
    watch: (listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

export type Holds = ReturnType<typeof createHolds>
