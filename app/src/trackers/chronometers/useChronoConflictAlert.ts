import { useState } from "react"

import { useIsRunningBreastfeed } from "./useBreastfeedTimer"
import { useIsRunningSleep } from "./useSleepTimer"

export interface ChronoConflict {
  /** The kind of chronometer that is being started. */
  type: "breastfeed" | "sleep"
  childId: number
}

/**
 * Keeps a child from being fed and asleep at once. Call it before a chronometer starts or resumes:
 * if the other kind is running, the screen shows `ChronoConflictAlert`.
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
