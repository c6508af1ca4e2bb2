/*
 * Shows a child's sleep on the home screen: the current one if the timer holds it, or else the
 * last one in the loaded lists, or else nothing. The card opens the sleep screen, and its add
 * button opens the form with the wish to return to the home tool.
 */
import { useTranslation } from "react-i18next"

import { readSleeps, SLEEP_TYPE } from "@/api/childSleep"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { HomeCardProps } from "@/navigation/toolRegistry"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { useHasCurrentSleep } from "@/trackers/chronometers/useSleepTimer"
import { formatDateAdded } from "@/trackers/home/dateAdded"
import { openTool } from "@/trackers/openTool"

import { ActiveToolCard } from "../Home/ActiveToolCard"
import { CurrentSleepCard } from "./CurrentSleepCard"
import { cutToMinute, getLastSleep } from "./sleepTotals"

const SleepHomeCard = ({ child, lists }: HomeCardProps) => {
  const { t } = useTranslation()
  const childId = child.id
  const isSleeping = useHasCurrentSleep(childId)
  const sleep = getLastSleep(readSleeps(lists.childSleep))
  // The timer comes before the saved sleeps. This return has to stay below the hooks, which must
  // run in the same order on each render.
  if (isSleeping) return <CurrentSleepCard child={child} goBackToHomeTool />
  if (!sleep) return null
  const { type, start, end } = sleep
  // A saved sleep without an end is measured up to now. From 13:00:50 to 13:45:10 makes 45
  // minutes, since the seconds are cut off both times first.
  const duration = getDurationLabel(cutToMinute(end ?? Date.now()) - cutToMinute(start))
  return (
    <ActiveToolCard
      title={t("HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.SLEEP.TITLE")}
      illustration={{ name: type === SLEEP_TYPE.NAP ? "Sun" : "Moon" }}
      measureLabel={t("HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.SLEEP.STRONG_TEXT", { duration })}
      dateLabel={formatDateAdded(start, t)}
      onPress={() => openTool(JOURNALING_STACK.SLEEP_SCREEN, { childId })}
      onAddPress={() =>
        openTool(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId, goBackToHomeTool: true })
      }
    />
  )
}

export default SleepHomeCard
