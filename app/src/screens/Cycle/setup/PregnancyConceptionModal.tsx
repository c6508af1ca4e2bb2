/*
 * Wraps an `AlertModal` with fixed texts, whose visibility and actions are left to the caller.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface PregnancyConceptionModalProps {
  isVisible: boolean
  /**
   * Runs for the primary action alone. It isn't combined with `onClose`, so a caller who wants the
   * modal gone has to hide it here too.
   */
  onPress: () => void
  onClose: () => void
}

/** Tells that nobody tries to conceive while a pregnancy is recorded. */
export const PregnancyConceptionModal = ({
  isVisible,
  onPress,
  onClose,
}: PregnancyConceptionModalProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "FERTILITY.PURPOSE.PREGNANCY_CONCEPTION_MODAL",
  })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      inlineActions={false}
      primaryAction={{ label: t("CTA"), onPress }}
      secondaryAction={{ label: t("CANCEL"), onPress: onClose }}
    />
  )
}
