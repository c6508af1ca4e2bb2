import { useTranslation } from "react-i18next"

import type { IconName } from "@/design/Icon/Icon"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, type ONBOARDING_STACK } from "@/navigation/routes"

import { ImageTemplate } from "../../Forms/ImageTemplate"
import { useDisableBackButton } from "../../shared/backButton"
import type { CustomScreenProps } from "../customScreen"

const TEXTS = "END_ONBOARDING_ADDED_VALUE_ACTION.INTRO"

export type ContentIntroProps = Pick<CustomScreenProps, "onNext" | "isLoading">

interface ContentIntroUIProps extends ContentIntroProps {
  icon: IconName
  /** Where the user stands, and the question of what there is to know. */
  title: string
  /** The screen with the text, which goes on by the same `onNext`. */
  screen:
    | typeof ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN
    | typeof ONBOARDING_STACK.END_ONBOARDING_PREGNANCY_WEEK_CONTENT_SCREEN
    | typeof ONBOARDING_STACK.END_ONBOARDING_CHILD_MONTH_CONTENT_SCREEN
}

/** Leads to a first text that was chosen for the user. */
export const ContentIntro = ({ icon, title, screen, onNext, isLoading }: ContentIntroUIProps) => {
  const { t } = useTranslation()
  useDisableBackButton()
  return (
    <ImageTemplate
      resizeMode="cover"
      CoverComponent={<ImageTemplate.IconCover name={icon} />}
      title={title}
      description={t(`${TEXTS}.DESCRIPTION`)}
      footerType="inline"
      CTALabel={t(`${TEXTS}.CTA`)}
      onNext={() => navigate(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, { screen, params: { onNext } })}
      isSubmitting={isLoading}
    />
  )
}
