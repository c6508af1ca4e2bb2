import { useTranslation } from "react-i18next"

import { usePopup } from "@/design/overlays/Popup"
import { copyText } from "@/platform/device/clipboard"
import { writeMail } from "@/platform/device/mail"

/** Opens a new mail to an address. Without a mail app, copies the address instead. */
export const useSendEmail = (address: string) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  return async () => {
    if (await writeMail(address).catch(() => false)) return
    if (await copyText(address)) displayText(t("SETTINGS.CONTACT.COPIED"))
  }
}
