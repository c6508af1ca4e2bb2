/*
 * Shows a static text with an icon cover between the profile questions and the family overview.
 * Its one action opens the overview, and the phone's back button is disabled, so the questions
 * before it can't be reached that way.
 */
import { useTranslation } from "react-i18next"

import { ONBOARDING_STACK } from "@/navigation/routes"

import { ImageTemplate } from "../../Forms/ImageTemplate"
import { useDisableBackButton } from "../../shared/backButton"
import { openStep } from "./routes"
import { useResumableStep } from "./useResumableStep"

const IntroFormScreen3 = () => {
  const { t } = useTranslation("translation", { keyPrefix: "ON_BOARDING.INTRO_FORM.SCREEN3" })
  useResumableStep()
  useDisableBackButton()
  return (
    <ImageTemplate
      resizeMode="cover"
      CoverComponent={<ImageTemplate.IconCover name="custom:onboarding_features" />}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      footerType="inline"
      CTALabel={t("CTA_LABEL")}
      onNext={() => openStep(ONBOARDING_STACK.FAMILY_OVERVIEW)}
    />
  )
}

export default IntroFormScreen3
