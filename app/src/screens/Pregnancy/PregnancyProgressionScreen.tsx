/*
 * Shows the pregnancy as a pager with one tab for each week that getWeeks gives for the locale.
 * Pager positions are indexes into that list, not week numbers, and are translated through it
 * wherever a week is needed. A page queries the content of its own week and hands the query to
 * HistoryText, which passes the content on to the voice and the body. The screen follows the shown
 * tab to decide whether the nav bar offers the comparison switch.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logListenToContent } from "@/analytics/contentEvents"
import { useGetPregnancyWeekContent } from "@/api/content/pregnancyWeeks"
import { ContentRecommendationList } from "@/content/reading/ContentRecommendationList"
import { HistoryPager, type PagePlace } from "@/content/reading/HistoryPager"
import { HistoryText } from "@/content/reading/HistoryText"
import { ItemVoice } from "@/content/reading/ItemVoice"
import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useLocale } from "@/store/localeHooks"
import { COMPARISON } from "@/store/slices/pregnancyWeekComparison"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { useRecordWeekView } from "./useRecordWeekView"
import { WeekContent } from "./WeekContent"
import { canTogglePregnancyWeekComparison, usePregnancyWeekComparison } from "./weekComparison"
import { getStartTab, getWeeks } from "./weekTabs"

/**
 * `place` is what the pager tells about the page and goes on to HistoryText untouched.
 */
const WeekPage = ({ week, ...place }: PagePlace & { week: number }) => {
  const query = useGetPregnancyWeekContent(week, place.activeTab)
  // The data is undefined until the query has delivered, so the hook is called with nothing at
  // first.
  useRecordWeekView(query.data)
  return (
    <HistoryText
      {...place}
      reading={query}
      voice={content => (
        <ItemVoice
          item={content}
          onPress={() =>
            void logListenToContent({
              content_type: "PregnancyWeekContent",
              item_id: content.id,
              week_number: content.amenorrheaWeek,
            })
          }
        />
      )}
    >
      {content => (
        <Stack gap={24} padding={16} paddingTop={0}>
          <WeekContent week={content} />
          <ContentRecommendationList recommendations={content.recommendations} />
        </Stack>
      )}
    </HistoryText>
  )
}

/** Shows what the baby's size is compared with. A press changes it. */
const ComparisonSwitch = () => {
  // The switch and the pictures in WeekContent use the same hook, so no props connect the nav bar
  // with the pages.
  const { t } = useTranslation("translation", { keyPrefix: "PREGNANCY_PROGRESSION" })
  const { comparison, toggle } = usePregnancyWeekComparison()
  return (
    <Button
      label={t(comparison === COMPARISON.ANIMAL ? "SWITCH_TO_ANIMAL" : "SWITCH_TO_FRUIT")}
      rightIcon={{ name: "refresh" }}
      onPress={toggle}
    />
  )
}

/** The pregnancy, a page for each week. */
const PregnancyProgressionScreen = () => {
  const { t } = useTranslation()
  const { locale } = useLocale()
  // The home opens this screen with empty params, so there may be no target week.
  const { targetAmenorrheaWeek: targetWeek } = useScreenParams(
    HOME_STACK.PREGNANCY_PROGRESSION_SCREEN,
  )
  const { amenorrheaWeeks: currentWeek } = useSelectCurrentPregnancy()
  // Gets the same locale as getWeeks, because the result has to be an index into that list.
  const startTab = getStartTab({ currentWeek, targetWeek, locale })
  // Takes the start tab on the first render alone. After that onChangeTab keeps it in step with
  // the pager.
  const [shownTab, setShownTab] = useState(startTab)
  // Tabs, pages and the check for the switch share this list. If it were [2, 3, 4], tab 1 would be
  // week 3.
  const weeks = getWeeks(locale)
  // Depends on the shown week, so the switch can come and go while the user turns pages.
  const canToggle = canTogglePregnancyWeekComparison(weeks[shownTab])
  return (
    <HistoryPager
      navBar={{
        title: t("PREGNANCY_PROGRESSION.NAV_BAR_TITLE"),
        RightComponent: canToggle && <ComparisonSwitch />,
      }}
      tabs={weeks.map(count => t("COMMON.AMENORRHEA_WEEKS", { count }))}
      startTab={startTab}
      onChangeTab={setShownTab}
      renderPage={(index, place) => <WeekPage {...place} week={weeks[index]} />}
    />
  )
}

export default PregnancyProgressionScreen
