/*
 * Wraps an alert whose wording depends on the tracker; closing the alert and pressing its
 * secondary button both end in `onCancelPress`.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface ManualInputModalProps {
  texts: "JOURNALING.FEED" | "JOURNALING.SLEEP"
  isVisible: boolean
  onPress: () => void
  onCancelPress: () => void
}

/** Asks before a time entered by hand replaces the timed one. */
export const ManualInputModal = ({
  texts,
  isVisible,
  onPress,
  onCancelPress,
}: ManualInputModalProps) => {
  // With "JOURNALING.SLEEP", `t("TITLE")` reads "JOURNALING.SLEEP.MODAL.MANUAL.TITLE", so both
  // trackers need the same four keys below their prefix.
  const { t } = useTranslation("translation", { keyPrefix: `${texts}.MODAL.MANUAL` })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onCancelPress}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      inlineActions={false}
      primaryAction={{ label: t("CTA1"), onPress }}
      secondaryAction={{ label: t("CTA2"), onPress: onCancelPress }}
    />
  )
}
