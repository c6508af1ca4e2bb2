import { useTranslation } from "react-i18next"

import { useGetPregnancyWeekContent } from "@/api/content/pregnancyWeeks"
import { Loader } from "@/design/Loader"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { useRecordWeekView } from "../../Pregnancy/useRecordWeekView"
import { WeekContent } from "../../Pregnancy/WeekContent"
import { EndOnboardingPage } from "./EndOnboardingPage"

const EndOnboardingPregnancyWeekContentScreen = () => {
  const { t } = useTranslation()
  const { amenorrheaWeeks } = useSelectCurrentPregnancy()
  const { data: week, isLoading } = useGetPregnancyWeekContent(amenorrheaWeeks)
  useRecordWeekView(week)
  return (
    <EndOnboardingPage title={t("END_ONBOARDING_ADDED_VALUE_ACTION.CONTENT.TITLE.PREGNANT")}>
      {week && <WeekContent week={week} />}
      {isLoading && <Loader size="lg" />}
    </EndOnboardingPage>
  )
}

export default EndOnboardingPregnancyWeekContentScreen
