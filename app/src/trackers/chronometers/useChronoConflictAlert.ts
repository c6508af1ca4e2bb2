import { useState } from "react"

import { useIsRunningBreastfeed } from "./useBreastfeedTimer"
import { useIsRunningSleep } from "./useSleepTimer"

export interface ChronoConflict {
  /** The kind of the chronometer that is to start. */
  type: "breastfeed" | "sleep"
  childId: number
}

/**
 * A child doesn't drink and sleep at once: before a chronometer starts or resumes, the screen shows
 * `ChronoConflictAlert` if the other kind runs. Pausing is always possible.
 */
export const useChronoConflictAlert = ({ type, childId }: ChronoConflict) => {
  const isDrinking = useIsRunningBreastfeed(childId)
  const isSleeping = useIsRunningSleep(childId)
  const [isChronoAlertVisible, setIsChronoAlertVisible] = useState(false)
  return {
    haveRunningChrono: type === "sleep" ? isDrinking : isSleeping,
    isChronoAlertVisible,
    setIsChronoAlertVisible,
  }
}
