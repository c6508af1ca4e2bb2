/*
 * Turns three visibility flags into a single alert whose texts suit the permission concerned. The
 * caller owns the flags; both buttons and a dismissal reset them through the setters, and the
 * primary button then opens the system settings.
 */
import { useTranslation } from "react-i18next"
import { openSettings } from "@/platform/page/linking"
import { AlertModal } from "./AlertModal"

type PermissionModalProps = {
  isPhotoPermissionVisible?: boolean
  isGalleryPermissionVisible?: boolean
  isMicPermissionVisible?: boolean
  setIsPhotoPermissionVisible?: (isVisible: boolean) => void
  setIsGalleryPermissionVisible?: (isVisible: boolean) => void
  setIsMicPermissionVisible?: (isVisible: boolean) => void
}

/** Explains a refused permission and leads to the app's page in the system settings. */
export const PermissionModal = ({
  isPhotoPermissionVisible = false,
  isGalleryPermissionVisible = false,
  isMicPermissionVisible = false,
  setIsPhotoPermissionVisible,
  setIsGalleryPermissionVisible,
  setIsMicPermissionVisible,
}: PermissionModalProps) => {
  const { t } = useTranslation()

  // With several flags set, the microphone wins over the gallery, and the gallery over the photo
  // texts, which are the fallback.
  const readTexts = () => {
    if (isMicPermissionVisible) return "GLOBAL.PERMISSION_MIC_MODAL"
    return isGalleryPermissionVisible ? "GLOBAL.PERMISSION_GALERY_MODAL" : "GLOBAL.PERMISSION_MODAL"
  }
  const texts = readTexts()

  // Resets all three flags, since any one left set would keep the alert open. Callers pass only
  // the setters they have.
  const close = () => {
    setIsPhotoPermissionVisible?.(false)
    setIsGalleryPermissionVisible?.(false)
    setIsMicPermissionVisible?.(false)
  }
  // Closes first, so that the alert is no longer asked for when the user comes back.
  const leadToSettings = () => {
    close()
    openSettings()
  }

  return (
    <AlertModal
      isVisible={isPhotoPermissionVisible || isGalleryPermissionVisible || isMicPermissionVisible}
      onClose={close}
      title={t(`${texts}.TITLE`)}
      description={t(`${texts}.MESSAGE`)}
      primaryAction={{ label: t("GLOBAL.PERMISSION_MODAL.BUTTON"), onPress: leadToSettings }}
      secondaryAction={{ label: t("GLOBAL.PERMISSION_MODAL.LATER"), onPress: close }}
    />
  )
}
