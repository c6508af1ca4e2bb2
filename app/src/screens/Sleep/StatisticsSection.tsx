/*
 * Turns the loaded sleeps into weekly charts with daily averages and names the counting method
 * beneath them. The sleeps are first totalled by week, and both the chart data and the averages
 * come from those same weeks. A press on the method opens the preferences, and a new choice
 * returns through the store and renews the totals.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { ChildSleep } from "@/api/childSleep"
import { Stack } from "@/design/Stack"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"
import type { SectionProps } from "@/trackers/home/createTrackerHome"
import { EditLabel } from "@/trackers/home/EditLabel"
import { WeeklySection } from "@/trackers/home/WeeklySection"
import { openTool } from "@/trackers/openTool"

import {
  getSleepStatisticsData,
  getWeeklySleepStatsData,
  SLEEP_CHART_COLOR,
  toSleepGraph,
} from "./sleepTotals"

/** Week by week, how often and how long a child slept. */
export const StatisticsSection = ({
  child: { birthDay },
  entries: sleeps,
  onDisplayEarlier,
}: SectionProps<ChildSleep>) => {
  const { t } = useTranslation()
  const method = useAppSelector(state => state.sleepPreference.computeMethod)
  const weeks = useMemo(
    () => getSleepStatisticsData(sleeps, method, birthDay),
    [sleeps, method, birthDay],
  )
  // Memoized apart from the weeks, so that a new t renews the graph's texts without adding up the
  // sleeps again.
  const data = useMemo(() => toSleepGraph(weeks, t), [weeks, t])

  const say = (key: string) => t(`JOURNALING.SLEEP.STATISTICS.${key}`)
  const caption = (type: "bar" | "line", key: string) => ({
    type,
    label: say(`CAPTIONS.${key}.TITLE`),
    info: [{ unit: say(`CAPTIONS.${key}.UNIT`), color: SLEEP_CHART_COLOR }],
  })
  return (
    <Stack gap={16}>
      <WeeklySection
        texts="JOURNALING.SLEEP"
        data={data}
        captions={[caption("bar", "SESSION"), caption("line", "TIME_OF_SLEEP")]}
        getAverages={index => {
          // The index belongs to data, but toSleepGraph makes one entry per week in the same
          // order, so it fits weeks too. Filtering or sorting only one of them would show the
          // averages of another week.
          const { meanSleepDuration, meanSleepCount } = getWeeklySleepStatsData(weeks[index])
          const describe = (label: string, value: string) => ({
            label: say(`WEEKLY_STATS.${label}`),
            value: t("COMMON.PER_DAY", { value }),
          })
          // The key SLEEPS labels the time slept, SESSIONS the number of sleeps.
          return [
            {
              pictogram: { name: "Bed", accent: "sea" },
              info: [describe("SLEEPS", meanSleepDuration), describe("SESSIONS", meanSleepCount)],
            },
          ]
        }}
        onDisplayEarlier={onDisplayEarlier}
      />
      <EditLabel
        title={`${say("METHOD")} `}
        spanText={t(`JOURNALING.SLEEP.PREFERENCES.MODE.${method}.LABEL`)}
        onPress={() => openTool(JOURNALING_STACK.SLEEP_PREFERENCES_SCREEN)}
      />
    </Stack>
  )
}
