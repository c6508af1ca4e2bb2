/*
 * Presents an alert that leads either to the first weight or away from the screen.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface OnboardingModalProps {
  isVisible: boolean
  onPress: () => void
  /**
   * Runs for the second button and for closing the alert alike. It has to leave the screen,
   * because the caller derives isVisible from the empty list and not from a state that closing
   * could change.
   */
  onCancelPress: () => void
}

/** Explains why to track the weight, before the first entry. */
export const OnboardingModal = ({ isVisible, onPress, onCancelPress }: OnboardingModalProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.WEIGHT.ONBOARDING_MODAL",
  })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onCancelPress}
      pictogram={{ name: "Graph" }}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("CTA"), onPress }}
      secondaryAction={{ label: t("CTA2"), onPress: onCancelPress }}
    />
  )
}
