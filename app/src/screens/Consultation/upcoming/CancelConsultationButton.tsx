/*
 * Asks for confirmation before a consultation is cancelled. Pressing the button only opens the
 * dialog; the caller's `onPress` runs after the user confirms there. The request itself belongs to
 * the caller, which reports its progress through `isLoading`.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { AlertModal } from "@/design/overlays/AlertModal"

interface CancelConsultationButtonProps {
  onPress: () => void
  isLoading: boolean
}

export const CancelConsultationButton = ({ onPress, isLoading }: CancelConsultationButtonProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS" })
  const [isAsking, setIsAsking] = useState(false)
  const close = () => setIsAsking(false)
  // Closes the dialog before the request starts, so the progress is seen on the button behind it.
  const confirmCancel = () => {
    close()
    onPress()
  }
  return (
    <>
      <Button
        variant="ghost"
        size="lg"
        color="danger"
        testID="cancelConsultation"
        label={t("CANCEL")}
        isLoading={isLoading}
        onPress={() => setIsAsking(true)}
      />
      <AlertModal
        isVisible={isAsking}
        onClose={close}
        title={t("EVENT.CANCEL_MODAL.TITLE")}
        description={t("EVENT.CANCEL_MODAL.DESCRIPTION")}
        primaryAction={{ label: t("EVENT.CANCEL_MODAL.CTA"), onPress: confirmCancel }}
        secondaryAction={{ label: t("EVENT.CANCEL_MODAL.CANCEL"), onPress: close }}
      />
    </>
  )
}
