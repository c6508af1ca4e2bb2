/*
 * Fills the app's alert with the translated texts for this case. Closing it and pressing its
 * button both call `onPress`, so that is where the owner must set `isVisible` to false.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface UnavailableModalProps {
  isVisible: boolean
  onPress: () => void
}

/** Tells that a child is too old for the curves. */
export const UnavailableModal = ({ isVisible, onPress }: UnavailableModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH.UNAVAILABLE" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onPress}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("CTA"), onPress }}
    />
  )
}
