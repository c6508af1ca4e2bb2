/*
 * Shows a titled row of cards that is paged sideways, one card for each day. Each card gets its
 * date label from the day's place in the list and its figures from `getStats`, so the component
 * needs to know nothing of a tracker's data beyond `date`.
 */
import { useTranslation } from "react-i18next"
import { useWindowDimensions } from "react-native"

import { PaginatedHorizontalScroll } from "@/design/PaginatedHorizontalScroll"
import { Stack } from "@/design/Stack"
import { localDate } from "@/domain/dates"
import { MeasureInfoCardUI, type MeasureStat } from "../measures/MeasureInfoCardUI"
import type { TrackerTexts } from "../tracker"
import { SectionTitle } from "./SectionTitle"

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
  const { width } = useWindowDimensions()
  // The index in `days` serves as the offset, so the list has to be without gaps for the wording
  // to be right. It is passed as the i18next context, which selects the variant: 0 looks for
  // DATE_0.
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
        width={width + 16}
        itemWidth={width - 24}
        renderItem={({ item, index }) => (
          <Stack marginHorizontal={4}>
            <MeasureInfoCardUI dateLabel={getDateLabel(item.date, index)} stats={getStats(item)} />
          </Stack>
        )}
      />
    </Stack>
  )
}
