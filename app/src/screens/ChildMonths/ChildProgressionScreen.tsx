/*
 * Shows a pager with one page for each month of age, starting at the month from the route params.
 * The pager hands each page its place, whose `activeTab` decides both whether the month is
 * requested and whether the view is recorded. The page passes its query on to HistoryText, along
 * with what to draw for the voice, the content and the empty case.
 */
import { useTranslation } from "react-i18next"

import { logListenToContent, logViewChildMonthDetails } from "@/analytics/contentEvents"
import { useGetChildProgression } from "@/api/content/childMonths"
import { ContentRecommendationList } from "@/content/reading/ContentRecommendationList"
import { HistoryPager, type PagePlace } from "@/content/reading/HistoryPager"
import { HistoryText } from "@/content/reading/HistoryText"
import { ItemVoice } from "@/content/reading/ItemVoice"
import { Stack } from "@/design/Stack"
import { CHILD_PROGRESSION_MONTH_BOUNDS, getTargetMonth } from "@/navigation/childProgression"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { EmptyPage } from "./EmptyPage"
import { MonthContent } from "./MonthContent"
import { useRecordMonthView } from "./useRecordMonthView"

const MonthPage = ({ month, ...place }: PagePlace & { month: number }) => {
  // Only the active page enables its query, so a page mounted out of view does not request its
  // month.
  const query = useGetChildProgression({ targetMonth: month, enabled: place.activeTab })
  // Data can already be cached for a page out of view; passing undefined until it is active keeps
  // that month from being marked as read.
  useRecordMonthView(place.activeTab ? query.data : undefined)
  return (
    <HistoryText
      {...place}
      reading={query}
      empty={<EmptyPage ageMonths={month} />}
      voice={content => (
        <ItemVoice
          item={content}
          onPress={() => void logListenToContent({ content_type: "ChildMonthContent" })}
        />
      )}
    >
      {content => (
        <Stack gap={24} padding={16} paddingTop={0}>
          <MonthContent month={content} />
          <ContentRecommendationList recommendations={content.recommendations} />
        </Stack>
      )}
    </HistoryText>
  )
}

/**
 * The `+ 1` gives the upper bound a page too: a maximum of 24 would make 25 pages, 0 to 24. Index
 * and month are the same number, which the start tab and renderPage depend on.
 */
const MONTHS = Array.from({ length: CHILD_PROGRESSION_MONTH_BOUNDS.max + 1 }, (_, month) => month)

/** A child's first two years, a page for each month. */
const ChildProgressionScreen = () => {
  const { t } = useTranslation()
  const { targetMonth = 0 } = useScreenParams(HOME_STACK.CHILD_PROGRESSION_SCREEN)
  return (
    <HistoryPager
      navBar={{ title: t("CHILD_PROGRESSION.NAV_BAR_TITLE") }}
      tabs={MONTHS.map(count => t("COMMON.VALUE.MONTH", { count }))}
      startTab={getTargetMonth(targetMonth)}
      onChangeTab={monthNumber => {
        // The month the screen was opened with is not logged here, even when the user comes back
        // to it from another page.
        if (monthNumber !== targetMonth) void logViewChildMonthDetails({ monthNumber })
      }}
      renderPage={(month, place) => <MonthPage {...place} month={month} />}
    />
  )
}

export default ChildProgressionScreen
