/*
 * Charts the diapers per week, with urine and stool as coloured parts of the legend, and tells the
 * averages of a chosen week. Entries are first grouped into weeks with the child's birthday; the
 * graph and the averages are both made from those weeks.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { DiaperEntry } from "@/api/diapers"
import type { SectionProps } from "@/trackers/home/createTrackerHome"
import { WeeklySection } from "@/trackers/home/WeeklySection"

import { DIAPER_STOOL_COLOR, DIAPER_URINE_COLOR } from "./diaperContents"
import { getDiaperStatisticsData, getWeeklyDiaperStatsData, toDiaperGraph } from "./diaperTotals"
import { useDiaperStats } from "./useDiaperStats"

/** Week by week, how many diapers held what. */
export const StatisticsSection = ({
  child: { birthDay },
  entries: diapers,
  onDisplayEarlier,
}: SectionProps<DiaperEntry>) => {
  // Without a prefix, since the texts come from both JOURNALING and COMMON.
  const { t } = useTranslation()
  const caption = (key: string) => t(`JOURNALING.DIAPER.STATISTICS.CAPTIONS.NUMBER_OF.${key}`)
  // Kept between renders, which also keeps the graph's data below the same until the entries or
  // the birthday change.
  const weeks = useMemo(() => getDiaperStatisticsData(diapers, birthDay), [diapers, birthDay])
  const data = useMemo(() => toDiaperGraph(weeks), [weeks])
  const getStats = useDiaperStats("STATISTICS.WEEKLY_STATS")
  const perDay = (value: string) => t("COMMON.PER_DAY", { value })
  return (
    <WeeklySection
      texts="JOURNALING.DIAPER"
      data={data}
      captions={[
        {
          type: "bar",
          label: caption("TITLE"),
          info: [
            { unit: caption("URINE"), color: DIAPER_URINE_COLOR },
            { unit: caption("STOOL"), color: DIAPER_STOOL_COLOR },
          ],
        },
      ]}
      getAverages={index => {
        // The index comes from the graph but is used on weeks, so toDiaperGraph has to keep one
        // item per week in the same order.
        const { urine, stool, total } = getWeeklyDiaperStatsData(weeks[index])
        return getStats({ urine: perDay(urine), stool: perDay(stool), total: perDay(total) })
      }}
      onDisplayEarlier={onDisplayEarlier}
    />
  )
}
