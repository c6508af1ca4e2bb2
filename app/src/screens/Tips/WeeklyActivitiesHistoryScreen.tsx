/*
 * Pages through the weekly activities of one child, with a tab for each week. The screen turns the
 * route parameters into tabs and gives each page its distance from the current week. The page
 * reads the activity of that week and tracks it, both only while its tab is active.
 */
import { useTranslation } from "react-i18next"

import { usePreviousWeeklyTip } from "@/api/content/weeklyTips"
import { HistoryPager, type PagePlace } from "@/content/reading/HistoryPager"
import { HistoryText } from "@/content/reading/HistoryText"
import type { HistoryTabArgs } from "@/navigation/historyTabs"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { WeeklyTipVoice } from "./TipVoice"
import { useTrackWeeklyTip } from "./useTrackTips"
import { WeeklyActivityContent } from "./WeeklyActivityContent"

interface WeeklyActivityTabProps extends PagePlace {
  birthDay: string
  /** Weeks back from this one. */
  offset: number
}

const WeeklyActivityTab = ({ birthDay, offset, ...place }: WeeklyActivityTabProps) => {
  const reading = usePreviousWeeklyTip({ birthDay, offset, enabled: place.activeTab })
  // An inactive tab passes undefined, so its activity isn't marked as read before it is looked at,
  // even if its data is there.
  useTrackWeeklyTip(place.activeTab ? reading.data : undefined, offset)
  return (
    <HistoryText {...place} reading={reading} voice={tip => <WeeklyTipVoice tip={tip} />}>
      {activity => <WeeklyActivityContent activity={activity} />}
    </HistoryText>
  )
}

export interface WeeklyActivitiesParams {
  birthDay: string
  tabsTArgs: HistoryTabArgs
  offset: number
}

/** A child's activity of this week, and those of the weeks before it. */
const WeeklyActivitiesHistoryScreen = () => {
  const { t } = useTranslation()
  const {
    birthDay = "",
    tabsTArgs = [],
    offset = 0,
  } = useScreenParams(HOME_STACK.WEEKLY_ACTIVITIES_HISTORY_SCREEN)
  // Tabs run from the oldest week to the current one, while offsets count backwards. With 5 tabs
  // `last` is 4: offset 0 starts at tab 4, and tab 1 shows the activity of 3 weeks ago.
  const last = tabsTArgs.length - 1
  return (
    <HistoryPager
      navBar={{ title: t("WEEKLY_ACTIVITIES.HISTORY.TITLE") }}
      tabs={tabsTArgs.map(({ key, options }) => t(key, options))}
      startTab={last - offset}
      renderPage={(index, place) => (
        <WeeklyActivityTab {...place} birthDay={birthDay} offset={last - index} />
      )}
    />
  )
}

export default WeeklyActivitiesHistoryScreen
