import { useState } from "react"

import { useChronoConflictAlert } from "@/trackers/chronometers/useChronoConflictAlert"
import { useSleepTimer } from "@/trackers/chronometers/useSleepTimer"

/**
 * The times of a new sleep, timed or chosen by the parent. `forgottenAt`, in ms since 1970, is the
 * time of a sleep that is entered later. The chronometer may then belong to another sleep, so it
 * isn't used unless the parent starts it.
 */
export const useNewSleep = (childId: number, forgottenAt?: number) => {
  const timer = useSleepTimer(childId)
  const conflict = useChronoConflictAlert({ type: "sleep", childId })
  const [isTimed, setIsTimed] = useState(forgottenAt === undefined)
  const [openedAt] = useState(() => forgottenAt ?? Date.now())

  const [chosenStart, setChosenStart] = useState(forgottenAt)
  const [chosenEnd, setChosenEnd] = useState(forgottenAt)
  /** The values of the fields after a reset. */
  const [keptStart, setKeptStart] = useState(openedAt)

  const timedStart = timer.hasStarted ? Date.parse(timer.firstStartDate) : keptStart
  const start = chosenStart ?? timedStart
  // Who corrects the start of a timed sleep leaves its end where it is.
  const end = chosenEnd ?? Math.max(start, timedStart + timer.seconds * 1000)
  const isRunning = isTimed && timer.isRunning

  const input = isTimed && timer.seconds > 0 ? ("timer" as const) : ("manual" as const)

  return {
    start,
    end,
    /** What the chronometer shows. */
    seconds: input === "timer" ? Math.floor((end - start) / 1000) : timer.seconds,
    timer,
    conflict,
    isRunning,
    input,
    canSave: !isRunning && end > start,
    playOrPause: () => {
      if (conflict.haveRunningChrono && !timer.isRunning) {
        conflict.setIsChronoAlertVisible(true)
        return
      }
      // The sleep that is timed takes the place of the forgotten one.
      if (!isTimed && (timer.hasStarted || start === forgottenAt)) setChosenStart(undefined)
      setIsTimed(true)
      setChosenEnd(undefined)
      timer.handlePlayPause()
    },
    chooseStart: (time: number) => {
      setChosenStart(time)
      // While the chronometer runs, the end follows it.
      if (!isRunning) setChosenEnd(Math.max(time, end))
    },
    chooseEnd: setChosenEnd,
    reset: () => {
      setKeptStart(start)
      setChosenEnd(end)
      timer.handleReset()
    },
    /** Call it once the sleep is saved. */
    clearTimer: () => {
      if (isTimed) timer.handleSaved()
    },
  }
}
