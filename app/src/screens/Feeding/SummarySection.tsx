import { useTranslation } from "react-i18next"
import { SummaryPager } from "@/trackers/home/SummaryPager"
import { MeasureInfoCardUI } from "@/trackers/measures/MeasureInfoCardUI"

import type { FeedDaySummary } from "./getFeedSummaryData"

/** The last seven days, today first. */
export const SummarySection = ({ data }: { data: readonly FeedDaySummary[] }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.SUMMARY.LABEL" })
  return (
    <SummaryPager
      texts="JOURNALING.FEED"
      days={data}
      renderDay={(day, dateLabel) => (
        <MeasureInfoCardUI
          dateLabel={dateLabel}
          stats={[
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
      )}
    />
  )
}
