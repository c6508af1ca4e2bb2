/*
 * Explains that two accounts can't be linked because of their languages, and offers the way to
 * support or a plain close. Visibility belongs to the parent.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"

interface CrossLocaleLinkErrorModalProps {
  isVisible: boolean
  onClose: () => void
}

/** Accounts of two languages can't share; support can change the language of one. */
export const CrossLocaleLinkErrorModal = (props: CrossLocaleLinkErrorModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.ERROR.CROSS_LOCALE" })
  // Closing is needed besides navigating: the parent would otherwise keep the modal open for when
  // the user comes back.
  const contactSupport = () => {
    navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen: SETTINGS_STACK.CONTACT_SCREEN })
    props.onClose()
  }
  return (
    <AlertModal
      {...props}
      inlineActions={false}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("PRIMARY"), onPress: contactSupport }}
      secondaryAction={{ label: t("SECONDARY"), onPress: props.onClose }}
    />
  )
}
