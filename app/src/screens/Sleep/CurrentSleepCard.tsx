import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { ChronometerText } from "@/trackers/chronometers/ChronometerText"
import {
  useHasCurrentSleep,
  useIsRunningSleep,
  useSleepTimer,
} from "@/trackers/chronometers/useSleepTimer"
import { CurrentEntryCard } from "@/trackers/home/CurrentEntryCard"
import { openTool } from "@/trackers/openTool"

const useSeconds = (childId: number) => useSleepTimer(childId).seconds

interface CurrentSleepCardProps {
  child: Kid
  /** Opens the sleep tracker after saving, instead of going back. */
  goBackToHomeTool?: boolean
}

/** The sleep that is being timed, or is paused. A press opens the screen that saves it. */
export const CurrentSleepCard = ({ child, goBackToHomeTool }: CurrentSleepCardProps) => {
  const { t } = useTranslation()
  const isRunning = useIsRunningSleep(child.id)
  const holdsTime = useHasCurrentSleep(child.id)
  if (!isRunning && !holdsTime) return null
  return (
    <CurrentEntryCard
      pictogram={{ name: "Bed", accent: "sea" }}
      label={t("JOURNALING.SLEEP.ACTIVE_SESSION", { context: child.sex })}
      icon="chevron_right"
      onPress={() =>
        openTool(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId: child.id, goBackToHomeTool })
      }
    >
      <ChronometerText childId={child.id} useSeconds={useSeconds} />
    </CurrentEntryCard>
  )
}
