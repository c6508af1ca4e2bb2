/*
 * Tells the user that the payment failed; both the button and closing the alert call the parent's
 * onClose.
 */
import { useEffect } from "react"
import { useTranslation } from "react-i18next"

import { logScreenView } from "@/analytics/enrichment"
import { AlertModal } from "@/design/overlays/AlertModal"
import { MODALS_NAME } from "@/navigation/routes"

interface PaymentAlertProps {
  isVisible: boolean
  onClose: () => void
}

export const PaymentAlert = ({ isVisible, onClose }: PaymentAlertProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PAYMENT.ERROR" })
  // The alert stays mounted while hidden, so the view is logged when it becomes visible, once per
  // opening, and not when it closes.
  useEffect(() => {
    if (!isVisible) return
    const name = MODALS_NAME.PAYMENT_ALERT_MODAL
    void logScreenView({ screenName: name, screenClass: name })
  }, [isVisible])
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("MSG")}
      primaryAction={{ label: t("BUTTON"), onPress: onClose }}
    />
  )
}
