/*
 * Shows the time slept and the number of sleeps for each day in a pager. The stored counting
 * method decides on which day a night is counted.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { ChildSleep } from "@/api/childSleep"
import { useAppSelector } from "@/store/hooks"
import type { SectionProps } from "@/trackers/home/createTrackerHome"
import { SummaryPager } from "@/trackers/home/SummaryPager"

import { getSleepSummaryData } from "./sleepTotals"

/** The last seven days, today first. */
export const SummarySection = ({ entries: sleeps }: SectionProps<ChildSleep>) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP.SUMMARY.LABEL" })
  const method = useAppSelector(state => state.sleepPreference.computeMethod)
  // With HOURS, a sleep from 22:00 to 06:00 adds 2 hours to the first day and 6 to the next. With
  // DAY, all 8 go to the first.
  const days = useMemo(() => getSleepSummaryData(sleeps, method), [sleeps, method])
  return (
    <SummaryPager
      texts="JOURNALING.SLEEP"
      days={days}
      getStats={day => [
        {
          pictogram: { name: "Bed", accent: "sea" },
          info: [
            { label: t("DURATION"), value: day.totalSleepDuration },
            { label: t("NUMBER"), value: day.totalSleepCount },
          ],
        },
      ]}
    />
  )
}
