import { useState } from "react"

import type { BreastSide } from "@/store/slices/breastfeedTimers"
import { useBreastfeedTimer } from "@/trackers/chronometers/useBreastfeedTimer"
import { useChronoConflictAlert } from "@/trackers/chronometers/useChronoConflictAlert"

/** In seconds. */
export type BreastDurations = Record<BreastSide, number>

/** The longest breastfeed that can be saved: 3 hours, plus the rest of the last minute. */
const MAX_BREASTFEED_SECONDS = 10_859

export const NO_DURATIONS: BreastDurations = { left: 0, right: 0 }

export const getTotal = ({ left, right }: BreastDurations) => left + right

export const isTooLong = (durations: BreastDurations) =>
  getTotal(durations) > MAX_BREASTFEED_SECONDS

/**
 * The durations of a new breastfeed, timed or entered by hand. Set `isForgottenFeed` for a feed in
 * the past, which must not change another one that is paused.
 */
export const useBreastfeedDurations = (childId: number, isForgottenFeed: boolean) => {
  const timer = useBreastfeedTimer(childId)
  const conflict = useChronoConflictAlert({ type: "breastfeed", childId })
  const [manual, setManual] = useState(NO_DURATIONS)
  /** Whether durations are entered while another feed stays paused. */
  const [isBesideTimer, setIsBesideTimer] = useState(false)

  /** Kept until the feed is saved, even if the chronometers are reset. */
  const [firstStart, setFirstStart] = useState<string>()
  const keepFirstStart = () => {
    if (timer.hasStarted) setFirstStart(previous => previous ?? timer.firstStartDate)
  }

  const isRunning = timer.isRunning.left || timer.isRunning.right
  const keepsTimer = isForgottenFeed && timer.hasValue && !isRunning
  const getDuration = (side: BreastSide) => (!isBesideTimer && timer.seconds[side]) || manual[side]

  return {
    durations: { left: getDuration("left"), right: getDuration("right") },
    manual,
    input: isBesideTimer || getTotal(manual) > 0 ? ("manual" as const) : ("timer" as const),
    firstStartDate: firstStart ?? timer.firstStartDate,
    isRunning: timer.isRunning,
    canSave: !isRunning && getDuration("left") + getDuration("right") > 0,
    canPlay: !isBesideTimer,
    /** Entering durations by hand would erase the timed ones. */
    erasesTimer: timer.hasValue && !keepsTimer,
    conflict,
    playOrPause: (side: BreastSide) => {
      if (conflict.haveRunningChrono && !timer.isRunning[side])
        conflict.setIsChronoAlertVisible(true)
      else timer.handlePlayPause(side)
    },
    enterManually: (entered: BreastDurations) => {
      setManual(entered)
      setIsBesideTimer(keepsTimer)
    },
    resetSide: (side: BreastSide) => {
      setManual(previous => ({ ...previous, [side]: 0 }))
      if (isBesideTimer) return
      keepFirstStart()
      timer.handleReset(side)
    },
    resetTimer: () => {
      keepFirstStart()
      if (isBesideTimer) return
      timer.handleReset("left")
      timer.handleReset("right")
    },
    /** Call it once the feed is saved. */
    startAfresh: () => {
      if (!isBesideTimer) timer.handleSaved()
      setManual(NO_DURATIONS)
      setFirstStart(undefined)
    },
  }
}
