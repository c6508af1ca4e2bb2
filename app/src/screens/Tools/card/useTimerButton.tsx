import { useTranslation } from "react-i18next"

import type { IconButtonProps } from "@/design/IconButton"
import { ChronoConflictAlert } from "@/trackers/chronometers/ChronoConflictAlert"
import {
  type ChronoConflict,
  useChronoConflictAlert,
} from "@/trackers/chronometers/useChronoConflictAlert"

interface TimerButton extends ChronoConflict {
  /** Whether the chronometer is in use, running or paused. */
  holdsTime: boolean
  isRunning: boolean
  playPause: () => void
  /** Opens the screen with the chronometer. */
  openAdd: () => void
}

/** The button of a card whose tool has a chronometer, and an alert to render on the card. */
export const useTimerButton = ({
  type,
  childId,
  holdsTime,
  isRunning,
  playPause,
  openAdd,
}: TimerButton) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.ACTIONS" })
  const conflict = useChronoConflictAlert({ type, childId })

  const press = () => {
    if (holdsTime && !isRunning && conflict.haveRunningChrono) {
      conflict.setIsChronoAlertVisible(true)
      return
    }
    if (holdsTime) playPause()
    openAdd()
  }
  const look = { running: ["pause_fill", "PAUSE"], paused: ["play_arrow_fill", "RESUME"] } as const
  const [name, label] = holdsTime
    ? look[isRunning ? "running" : "paused"]
    : (["add", "ADD"] as const)
  const iconButton: IconButtonProps = {
    name,
    "aria-label": t(label),
    testID: `${type}-button`,
    onPress: press,
  }
  return {
    iconButton,
    alert: (
      <ChronoConflictAlert
        type={type}
        childId={childId}
        isVisible={conflict.isChronoAlertVisible}
        onClose={() => conflict.setIsChronoAlertVisible(false)}
      />
    ),
  }
}
