/*
 * Asks whether a belly picture should really be deleted, leaving visibility and deletion to the
 * caller.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface DeletePictureModalProps {
  isVisible: boolean
  /**
   * True while the deletion runs: the main button shows that it is loading, and the cancel button
   * is disabled.
   */
  isSubmitting: boolean
  onPress: () => void
  onClose: () => void
}

export const DeletePictureModal = ({
  isVisible,
  isSubmitting,
  onPress,
  onClose,
}: DeletePictureModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "BELLY.DELETION.MODAL" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      inlineActions={false}
      primaryAction={{ label: t("CTA"), onPress, isLoading: isSubmitting }}
      secondaryAction={{ label: t("CANCEL"), onPress: onClose, disabled: isSubmitting }}
    />
  )
}
