/*
 * Shows the daily totals of breastfeeds and bottles in a pager. `getFeedSummaryData` turns the
 * feeds into days with display-ready values, and `getStats` only arranges those of one day into
 * two groups, the breast first and the bottle second.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { ChildFeed } from "@/api/childFeeding"
import type { SectionProps } from "@/trackers/home/createTrackerHome"
import { SummaryPager } from "@/trackers/home/SummaryPager"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { UNIT } from "./bottle"
import { getFeedSummaryData } from "./getFeedSummaryData"

/** The last seven days, today first. */
export const SummarySection = ({ entries: feeds }: SectionProps<ChildFeed>) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.SUMMARY.LABEL" })
  const isImperial = useIsImperial(UNIT)
  // The unit is among the dependencies because the volumes are already formatted: 120 mL becomes
  // "120mL" or "4.1 oz" here, not in the pager.
  const days = useMemo(() => getFeedSummaryData(feeds, isImperial), [feeds, isImperial])
  return (
    <SummaryPager
      texts="JOURNALING.FEED"
      days={days}
      getStats={day => [
        {
          pictogram: { name: "Breast" },
          info: [
            { label: t("BREASTFEED.DURATION"), value: day.totalBreastfeedTime },
            { label: t("BREASTFEED.NUMBER"), value: day.totalBreastfeedCount },
          ],
        },
        {
          pictogram: { name: "BabyBottle", accent: "mandarin" },
          info: [
            { label: t("BABY_BOTTLE.VOLUME"), value: day.totalBabyBottleVolume },
            { label: t("BABY_BOTTLE.NUMBER"), value: day.totalBabyBottleCount },
          ],
        },
      ]}
    />
  )
}
