/*
 * Presents the privacy explanation with a link to the full policy and one button to continue. It
 * works in two ways: without props it leads to the next onboarding screen itself, while a
 * surrounding flow can pass its own `onNext` and loading state.
 */
import { useTranslation } from "react-i18next"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"

import { ImageTemplate } from "../Forms/ImageTemplate"
import { useDisableBackButton } from "../shared/backButton"

/**
 * Defined outside the component, as it serves as the default for `onNext`.
 */
const openProfileQuestions = () =>
  navigate(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, { screen: ONBOARDING_STACK.INTRO_FORM_SCREEN2 })

/**
 * The policy is one of the static contents, picked by its slug.
 */
const openPrivacyPolicy = () =>
  navigate(COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN, { slug: StaticContentsSlug.privacy })

interface IntroFormScreen1Props {
  onNext?: () => void
  isLoading?: boolean
}

/** Explains how the user's data are used. Continuing means agreeing. */
export const IntroFormScreen1 = ({
  onNext = openProfileQuestions,
  isLoading = false,
}: IntroFormScreen1Props) => {
  // The prefix is put before each key, so `TITLE` is looked up as
  // `ON_BOARDING.INTRO_FORM.SCREEN1.TITLE`.
  const { t } = useTranslation("translation", { keyPrefix: "ON_BOARDING.INTRO_FORM.SCREEN1" })
  useDisableBackButton()
  return (
    <ImageTemplate
      resizeMode="cover"
      CoverComponent={<ImageTemplate.IconCover name="custom:onboarding_secure_data" />}
      title={t("TITLE")}
      description={
        <Text font="bodySm">
          {t("DESCRIPTION")}
          <Text font="bodySmBold" role="link" onPress={openPrivacyPolicy}>
            {t("PRIVACY_POLICY")}
          </Text>
        </Text>
      }
      footerType="inline"
      CTALabel={t("CTA_LABEL")}
      onNext={onNext}
      isSubmitting={isLoading}
    />
  )
}
