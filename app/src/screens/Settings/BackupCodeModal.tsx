/*
 * Shows a backup code in an alert, or why there is none. The caller owns the request and the
 * visibility; this only picks the text.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface BackupCodeModalProps {
  isVisible: boolean
  onClose: () => void
  /**
   * Missing or empty, it gives the text that no code was generated.
   */
  code?: string
  isLoading: boolean
  /**
   * Shown as it is, so it has to be readable text, not a key.
   */
  error?: string
}

export const BackupCodeModal = ({
  isVisible,
  onClose,
  code,
  isLoading,
  error,
}: BackupCodeModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.INFORMATION" })
  // The order matters: an error wins over loading, and loading hides a code passed at the same
  // time.
  const describe = () => {
    if (error) return error
    if (isLoading) return t("BACKUP_CODE_LOADING")
    return code ? `${code}\n\n${t("BACKUP_CODE_VALIDITY")}` : t("NO_CODE_GENERATED")
  }
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("BACKUP_CODE_TITLE")}
      description={describe()}
      primaryAction={{ label: t("BACKUP_CODE_CLOSE"), onPress: onClose }}
    />
  )
}
