import { useTranslation } from "react-i18next"
import { PaginatedHorizontalScroll } from "@/design/PaginatedHorizontalScroll"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import { MeasureInfoCardUI, type MeasureStat } from "../measures/MeasureInfoCardUI"
import type { TrackerTexts } from "../tracker"
import { SectionTitle } from "./SectionTitle"

const { WINDOW_WIDTH } = DEVICE_CONSTANTS

interface SummaryPagerProps<Day> {
  texts: TrackerTexts
  /** Today first. */
  days: readonly Day[]
  getStats: (day: Day) => MeasureStat[]
}

/** The last days of a tracker, a card each. */
export const SummaryPager = <Day extends { date: string }>({
  texts,
  days,
  getStats,
}: SummaryPagerProps<Day>) => {
  const { t } = useTranslation("translation", { keyPrefix: `${texts}.SUMMARY` })
  const getDateLabel = (date: string, offsetFromToday: number) =>
    t("DATE", {
      context: String(offsetFromToday),
      date: localDate(date).format("DD MMMM YYYY"),
    })
  return (
    <Stack gap={16}>
      <SectionTitle>{t("TITLE")}</SectionTitle>
      <PaginatedHorizontalScroll
        values={days}
        width={WINDOW_WIDTH + 16}
        itemWidth={WINDOW_WIDTH - 24}
        renderItem={({ item, index }) => (
          <Stack marginHorizontal={4}>
            <MeasureInfoCardUI dateLabel={getDateLabel(item.date, index)} stats={getStats(item)} />
          </Stack>
        )}
      />
    </Stack>
  )
}
