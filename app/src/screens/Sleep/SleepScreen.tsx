/*
 * Puts together the home screen of the sleep tool: the shared tracker home gets the sleep tracker,
 * the sections for the current sleep, the summary and the statistics, and a settings button.
 */
import { useTranslation } from "react-i18next"

import { IconButton } from "@/design/IconButton"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createTrackerHome } from "@/trackers/home/createTrackerHome"
import { openTool } from "@/trackers/openTool"

import { CurrentSleepCard } from "./CurrentSleepCard"
import { StatisticsSection } from "./StatisticsSection"
import { SummarySection } from "./SummarySection"
import { sleepTracker } from "./sleepTracker"

/**
 * Leads to the same preferences as the label below the statistics.
 */
const SettingsButton = () => {
  const { t } = useTranslation()
  return (
    <IconButton
      name="settings"
      variant="secondary"
      accessibilityLabel={t("JOURNALING.SLEEP.PREFERENCES.NAVBAR")}
      onPress={() => openTool(JOURNALING_STACK.SLEEP_PREFERENCES_SCREEN)}
    />
  )
}

export default createTrackerHome(sleepTracker, {
  cover: require("@/resources/images/info_cover_sleep.webp"),
  recommendation: "sleep",
  addButtonId: "addSleepFloatingButton",
  // The second argument isn't needed; the date goes on to the form together with the child's id.
  openAdd: (child, _, date) =>
    openTool(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId: child.id, date }),
  Current: CurrentSleepCard,
  Summary: SummarySection,
  Statistics: StatisticsSection,
  ExtraButtons: SettingsButton,
})
