/*
 * Groups the loaded diapers into one record of counts per day and gives these to the pager, with a
 * function that turns a day's counts into rows. The days are recomputed only when the list
 * changes.
 */
import { useMemo } from "react"

import type { DiaperEntry } from "@/api/diapers"
import type { SectionProps } from "@/trackers/home/createTrackerHome"
import { SummaryPager } from "@/trackers/home/SummaryPager"

import { getDiaperSummaryData } from "./diaperTotals"
import { useDiaperStats } from "./useDiaperStats"

/** The last seven days, today first. */
export const SummarySection = ({ entries: diapers }: SectionProps<DiaperEntry>) => {
  const days = useMemo(() => getDiaperSummaryData(diapers), [diapers])
  const getStats = useDiaperStats("SUMMARY.LABEL")
  return <SummaryPager texts="JOURNALING.DIAPER" days={days} getStats={getStats} />
}
