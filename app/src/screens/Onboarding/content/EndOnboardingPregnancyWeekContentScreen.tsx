/*
 * Shows the text for the current week of the pregnancy at the end of the onboarding. The week
 * number from the store selects the query, and its result is shown and recorded as viewed. A query
 * that ends without a week shows NothingToRead.
 */
import { useTranslation } from "react-i18next"

import { useGetPregnancyWeekContent } from "@/api/content/pregnancyWeeks"
import { Loaded } from "@/design/Loaded"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { useRecordWeekView } from "../../Pregnancy/useRecordWeekView"
import { WeekContent } from "../../Pregnancy/WeekContent"
import { EndOnboardingPage, NothingToRead } from "./EndOnboardingPage"

const EndOnboardingPregnancyWeekContentScreen = () => {
  const { t } = useTranslation()
  const { amenorrheaWeeks } = useSelectCurrentPregnancy()
  const query = useGetPregnancyWeekContent(amenorrheaWeeks)
  const { data: week } = query
  useRecordWeekView(week)
  return (
    <EndOnboardingPage title={t("END_ONBOARDING_ADDED_VALUE_ACTION.CONTENT.TITLE.PREGNANT")}>
      <Loaded reading={query}>{week ? <WeekContent week={week} /> : <NothingToRead />}</Loaded>
    </EndOnboardingPage>
  )
}

export default EndOnboardingPregnancyWeekContentScreen
