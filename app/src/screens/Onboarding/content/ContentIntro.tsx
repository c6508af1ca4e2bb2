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
  /** Where the user stands now, and a question that introduces the text. */
  title: string
  /** The screen with the text. It continues by the same `onNext`. */
  screen:
    | typeof ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN
    | typeof ONBOARDING_STACK.END_ONBOARDING_PREGNANCY_WEEK_CONTENT_SCREEN
    | typeof ONBOARDING_STACK.END_ONBOARDING_CHILD_MONTH_CONTENT_SCREEN
}

/** Introduces a first text for the user. */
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
