/*
 * Shows the text for the month of the youngest child at the end of the onboarding. The month
 * number selects the query, and the loaded month is both shown and recorded as viewed. If loading
 * ends without a month, because of an error or a lack of content, EmptyPage takes its place.
 */
import { useTranslation } from "react-i18next"

import { useGetChildProgression } from "@/api/content/childMonths"
import { Loader } from "@/design/Loader"

import { EmptyPage } from "../../ChildMonths/EmptyPage"
import { MonthContent } from "../../ChildMonths/MonthContent"
import { useRecordMonthView } from "../../ChildMonths/useRecordMonthView"
import { EndOnboardingPage } from "./EndOnboardingPage"
import { useYoungestChildMonth } from "./useYoungestChildMonth"

const EndOnboardingChildMonthContentScreen = () => {
  const { t } = useTranslation()
  const targetMonth = useYoungestChildMonth()
  const { data: month, isLoading } = useGetChildProgression({ targetMonth })
  useRecordMonthView(month)
  return (
    <EndOnboardingPage title={t("END_ONBOARDING_ADDED_VALUE_ACTION.CONTENT.TITLE.CHILD_MONTH")}>
      {month && <MonthContent month={month} />}
      {isLoading && <Loader size="lg" />}
      {!month && !isLoading && <EmptyPage ageMonths={targetMonth} />}
    </EndOnboardingPage>
  )
}

export default EndOnboardingChildMonthContentScreen
