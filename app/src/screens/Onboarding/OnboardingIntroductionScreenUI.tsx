/*
 * Shows the greeting after the registration, with texts that depend on the user in the store.
 * Moving on is left to the parent through onNext, and the loading state comes from there too.
 */
import { useTranslation } from "react-i18next"

import { useAppSelector } from "@/store/hooks"

import { ImageTemplate } from "../Forms/ImageTemplate"
import { useDisableBackButton } from "../shared/backButton"
import { AnimatedCover } from "./AnimatedCover"

interface OnboardingIntroductionProps {
  onNext: () => void
  isLoading?: boolean
}

/** Greets the new user by her name. */
export const OnboardingIntroductionScreenUI = ({
  onNext,
  isLoading = false,
}: OnboardingIntroductionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SUCCESS_REGISTER" })
  const name = useAppSelector(({ user }) => user.data.firstName ?? "")
  // Passed as the i18next context, which picks a variant of the title. Without a profile it is
  // undefined, and the plain title is used.
  const context = useAppSelector(({ user }) => user.data.profile?.sex)
  useDisableBackButton()
  return (
    <ImageTemplate
      resizeMode="cover"
      CoverComponent={<AnimatedCover name="welcome" />}
      title={t("TITLE", { name, context })}
      description={t("DESCRIPTION")}
      footerType="inline"
      CTALabel={t("BUTTON")}
      CTATestID="successRegisterButton"
      onNext={onNext}
      isSubmitting={isLoading}
    />
  )
}
