/** No item gives way by itself sooner than this after its story became active. */
export const MIN_STORY_MS = 5000

/** An item that was this far when it was held plays once more. */
const REPLAY_FROM = 0.99

interface ProgressOptions {
  startValue: number
  endValue: number
  /** Milliseconds since the epoch. */
  startTime: number
  storyDurationMs: number
  onEnd: (isEnded: true) => void
}

/** Tells at each call how far an item is. */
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
  /** Hears at every frame how far the item is, from 0 to 1. */
  onProgress: (value: number) => void
  onEnd: () => void
}

/** The clock of one item: stands until `resume`, and plays what is left of its time after a `pause`. */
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

/** Why a story stands still: a finger rests on it, the app is away, or the user pressed "Pause". */
export type HoldReason = "touch" | "background" | "button"

/** Holds the active story while there is any reason to. */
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
