import { useState } from "react"
import { useTranslation } from "react-i18next"

import { usePopup } from "@/design/overlays/Popup"
import { isPregnancy } from "@/domain/user"
import { useSelectAppUserId, useSelectCurrentPregnancy } from "@/store/slices/user"

/**
 * Opens the sheet with what can be added, or the step that has to come first. During a pregnancy it
 * tells the user that nothing can be added.
 */
export const useAddFertility = (doFirst?: () => void) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const pregnancy = useSelectCurrentPregnancy()
  const userId = useSelectAppUserId()
  const [isVisible, setIsVisible] = useState(false)
  const isOwnPregnancy = isPregnancy(pregnancy) && pregnancy.appUserId === userId
  return {
    add: () => {
      if (isOwnPregnancy) displayText(t("FERTILITY.PREGNANCY_DISABLED_ALERT"))
      else if (doFirst) doFirst()
      else setIsVisible(true)
    },
    sheet: { isVisible, onClose: () => setIsVisible(false) },
  }
}
