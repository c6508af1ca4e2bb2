/*
 * Explains in an alert why storage access is needed. The secondary button and dismissal both end
 * in `onClose`. It holds no state, so the caller has to hide it, after `onPress` as well.
 */
import { useTranslation } from "react-i18next"
import { AlertModal } from "@/design/overlays/AlertModal"

interface StoragePermissionModalProps {
  isVisible: boolean
  /** Opens the settings. */
  onPress: () => void
  onClose: () => void
}

export const StoragePermissionModal = ({
  isVisible,
  onPress,
  onClose,
}: StoragePermissionModalProps) => {
  const { t } = useTranslation()
  const texts = "GLOBAL.PERMISSION_STORAGE_MODAL"
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t(`${texts}.TITLE`)}
      description={t(`${texts}.MESSAGE`)}
      primaryAction={{ label: t(`${texts}.BUTTON`), onPress }}
      secondaryAction={{ label: t(`${texts}.LATER`), onPress: onClose }}
    />
  )
}
