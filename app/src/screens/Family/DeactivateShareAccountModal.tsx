/*
 * Asks for confirmation before sharing ends, and reports a failed attempt inside the same modal.
 * The parent owns the request, its progress and its error; pressing the primary button only calls
 * onPress and doesn't close anything.
 */
import { useEffect, useRef } from "react"
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { usePopup } from "@/design/overlays/Popup"
import { Text } from "@/design/Text"

interface DeactivateShareAccountModalProps {
  isVisible: boolean
  onClose: () => void
  onPress: () => void
  /**
   * While true, the primary button shows its progress and the secondary one is disabled.
   */
  isSubmitting: boolean
  sharedAccountName: string
  /** Why the sharing couldn't be ended. */
  failure: unknown
}

/** Inside the modal, as a toast of the screen would be hidden behind it. */
const Description = ({ text, failure }: { text: string; failure: unknown }) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  // An earlier failure has been shown already.
  const former = useRef(failure)
  // Errors are compared by identity with the one present at mounting. A second attempt that fails
  // with a new error object is thus announced again, while a mere render with the same error
  // isn't.
  useEffect(() => {
    if (failure && failure !== former.current)
      displayText(t("FAMILY_ACCOUNT.ERROR.API_GENERIC"), "error")
  }, [failure, displayText, t])
  return <Text align="center">{text}</Text>
}

export const DeactivateShareAccountModal = ({
  isVisible,
  onClose,
  onPress,
  isSubmitting,
  sharedAccountName,
  failure,
}: DeactivateShareAccountModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.CANCEL_CONFIRM" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={
        <Description text={t("DESCRIPTION", { firstName: sharedAccountName })} failure={failure} />
      }
      primaryAction={{ label: t("CTA_PRIMARY"), isLoading: isSubmitting, onPress }}
      secondaryAction={{ label: t("CTA_SECONDARY"), disabled: isSubmitting, onPress: onClose }}
    />
  )
}
