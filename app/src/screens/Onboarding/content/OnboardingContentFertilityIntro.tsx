import { useTranslation } from "react-i18next"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"

import { conceptionTrialsStartDate } from "../../Cycle/setup/conceptionTrials"
import { ImageTemplate } from "../../Forms/ImageTemplate"
import { useDisableBackButton } from "../../shared/backButton"

interface ContentIntroProps {
  onNext: () => void
  isLoading: boolean
}

/** Leads to the tip for the user's week. */
export const OnboardingContentFertilityIntro = ({ onNext, isLoading }: ContentIntroProps) => {
  const { t } = useTranslation()
  const text = "END_ONBOARDING_ADDED_VALUE_ACTION.INTRO"
  const since = useCyclePreferences().data?.conceptionTrialsStartDate
  const count = conceptionTrialsStartDate.toValue(since, t) ?? "-"
  useDisableBackButton()
  return (
    <ImageTemplate
      resizeMode="cover"
      CoverComponent={<ImageTemplate.IconCover name="custom:onboarding_content_fertility" />}
      title={t(`${text}.TITLE.FERTILITY${count === 1 ? "" : "_plural"}`, {
        // i18next takes no plural for a count that is a text.
        count: count as number,
      })}
      description={t(`${text}.DESCRIPTION`)}
      footerType="inline"
      CTALabel={t(`${text}.CTA`)}
      onNext={() =>
        navigate(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, {
          screen: ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN,
          params: { onNext },
        })
      }
      isSubmitting={isLoading}
    />
  )
}
