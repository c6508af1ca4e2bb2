import { useTranslation } from "react-i18next"

import { usePopup } from "@/design/overlays/Popup"
import { copyText } from "@/platform/device/clipboard"
import { writeMail } from "@/platform/device/mail"

/** Writes to an address; without a mail app the address is on the clipboard instead. */
export const useSendEmail = (address: string) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  return async () => {
    if (await writeMail(address).catch(() => false)) return
    if (await copyText(address)) displayText(t("SETTINGS.CONTACT.COPIED"))
  }
}
