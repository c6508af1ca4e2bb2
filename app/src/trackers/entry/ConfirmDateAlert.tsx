import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

type ConfirmDateAlertProps = {
  isVisible: boolean
  /** For a time too far in the future to be saved. */
  hideAcceptButton?: boolean
  onAcceptPress: () => void
  onDeclinePress: () => void
}

/** Asks before an entry with a future date is saved. Only its buttons close it. */
export const ConfirmDateAlert = ({
  isVisible,
  hideAcceptButton = false,
  onAcceptPress,
  onDeclinePress,
}: ConfirmDateAlertProps) => {
  const { t } = useTranslation()
  const decline = { label: t("JOURNALING.CONFIRM_DATE_ALERT.CTA.DECLINE"), onPress: onDeclinePress }
  const accept = { label: t("JOURNALING.CONFIRM_DATE_ALERT.CTA.ACCEPT"), onPress: onAcceptPress }
  return (
    <AlertModal
      isVisible={isVisible}
      title={t("JOURNALING.CONFIRM_DATE_ALERT.TITLE")}
      description={t(
        hideAcceptButton
          ? "JOURNALING.CONFIRM_DATE_ALERT.DESCRIPTION.WITHOUT_QUESTION"
          : "JOURNALING.CONFIRM_DATE_ALERT.DESCRIPTION.WITH_QUESTION",
      )}
      primaryAction={hideAcceptButton ? decline : accept}
      secondaryAction={hideAcceptButton ? undefined : decline}
    />
  )
}
