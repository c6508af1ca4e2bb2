/*
 * Holds the two confirmation dialogs around a child: one asks whether a birth ends the pregnancy,
 * the other whether to delete the child. They keep no state; the caller decides when they are
 * visible and reports a running request through isSubmitting.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

type ChildAlertProps = {
  isVisible: boolean
  onPress: () => void
  onClose: () => void
  /**
   * While true, the main button shows progress and the dialog can't be dismissed or declined.
   */
  isSubmitting: boolean
}

export const ArchivePregnancyModal = ({
  isVisible,
  onPress,
  onClose,
  isSubmitting,
}: ChildAlertProps) => {
  const { t } = useTranslation()
  // Closing and the second button share onClose, so they must mean the same to the caller. Both
  // are switched off during a save, or a second answer could start another request.
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={isSubmitting ? undefined : onClose}
      title={t("FORM.ARCHIVE_PREGNANCY_MODAL.TITLE")}
      description={t("FORM.ARCHIVE_PREGNANCY_MODAL.DESCRIPTION")}
      inlineActions={false}
      primaryAction={{
        label: t("FORM.ARCHIVE_PREGNANCY_MODAL.CTA1"),
        onPress,
        isLoading: isSubmitting,
      }}
      secondaryAction={{
        label: t("FORM.ARCHIVE_PREGNANCY_MODAL.CTA2"),
        onPress: onClose,
        disabled: isSubmitting,
      }}
    />
  )
}

/**
 * Takes the same props as the dialog above, but here onClose simply leaves the child as it is.
 */
export const DeleteKidModal = ({ isVisible, onPress, onClose, isSubmitting }: ChildAlertProps) => {
  const { t } = useTranslation()
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={isSubmitting ? undefined : onClose}
      title={t("SETTINGS.KIDS.DELETE.TITLE")}
      description={t("SETTINGS.KIDS.DELETE.MSG")}
      primaryAction={{
        label: t("SETTINGS.KIDS.DELETE.BUTTON"),
        onPress,
        isLoading: isSubmitting,
      }}
      secondaryAction={{
        label: t("SETTINGS.KIDS.DELETE.BUTTON_CANCEL"),
        onPress: onClose,
        disabled: isSubmitting,
      }}
    />
  )
}
