/*
 * Shows an error alert whose action button and closing both call `onCancelPress`, so the caller
 * has one place in which to clear its error.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

type CameraErrorModalProps = {
  isVisible: boolean
  title: string
  errorText: string
  onCancelPress: () => void
}

export const CameraErrorModal = ({
  isVisible,
  title,
  errorText,
  onCancelPress,
}: CameraErrorModalProps) => {
  const { t } = useTranslation()
  return (
    <AlertModal
      isVisible={isVisible}
      title={title}
      description={errorText}
      primaryAction={{ label: t("CAMERA.ERROR.CTA"), onPress: onCancelPress }}
      onClose={onCancelPress}
    />
  )
}
