import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"

import { usePopup } from "@/design/overlays/Popup"
import { type ShareAnswer, shareText } from "@/platform/device/shareSheet"

export interface ShareOptions {
  message?: string
  /** The link that opens the item again. */
  url?: string
}

/** How the share sheet ended. */
export type ShareHandler = (method: ShareAnswer) => void

/** Opens the share sheet; `onShared` hears only of what was really shared. */
export const useShare = ({ message, url }: ShareOptions = {}, onShared?: ShareHandler) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const [isSharing, setIsSharing] = useState(false)

  const share = useCallback(async () => {
    setIsSharing(true)
    try {
      const answer = await shareText([message, url].filter(Boolean).join("\n"))
      if (answer === "copied") displayText(t("COMMON.LINK_COPIED"))
      if (answer === "dismissed") console.warn("Nothing was shared")
      else onShared?.(answer)
    } catch (error) {
      console.warn("Nothing was shared", error)
    } finally {
      setIsSharing(false)
    }
  }, [message, url, onShared, displayText, t])

  return { share, isSharing }
}
