/*
 * Introduces the fertility tip with a title that tells how long the user has been trying to
 * conceive, as derived from the cycle preferences.
 */
import { useTranslation } from "react-i18next"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { ONBOARDING_STACK } from "@/navigation/routes"

import { A_YEAR_OR_MORE, conceptionTrialsStartDate } from "../../Cycle/setup/conceptionTrials"
import { ContentIntro, type ContentIntroProps } from "./ContentIntro"

/** Leads to the tip for the user's week. */
export const OnboardingContentFertilityIntro = (props: ContentIntroProps) => {
  const { t } = useTranslation()
  const since = useCyclePreferences().data?.conceptionTrialsStartDate
  // The plural is chosen by hand: only A_YEAR_OR_MORE adds "_plural" to the key. A null count
  // shows "-" and selects the "unknown" context.
  const count = conceptionTrialsStartDate.toValue(since, t)
  const title = "END_ONBOARDING_ADDED_VALUE_ACTION.INTRO.TITLE.FERTILITY"
  return (
    <ContentIntro
      {...props}
      icon="custom:onboarding_content_fertility"
      title={t(`${title}${count === A_YEAR_OR_MORE ? "_plural" : ""}`, {
        // Text counts have no plural in i18next.
        count: (count ?? "-") as number,
        context: count === null ? "unknown" : undefined,
      })}
      screen={ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN}
    />
  )
}
