/*
 * Asks for confirmation before logging out; the caller owns the visibility and both actions.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface LogoutModalProps {
  isVisible: boolean
  onPress: () => void
  /**
   * Serves both the link and any other closing of the dialog, so dismissing it counts as a
   * refusal.
   */
  onCancelPress: () => void
}

export const LogoutModal = ({ isVisible, onPress, onCancelPress }: LogoutModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.LOGOUT" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onCancelPress}
      inlineActions={false}
      title={t("TITLE")}
      primaryAction={{ label: t("BUTTON"), onPress }}
      secondaryAction={{ label: t("LINK"), onPress: onCancelPress }}
    />
  )
}
