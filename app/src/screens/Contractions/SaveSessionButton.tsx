/*
 * Asks for confirmation before the open session is cleared from the store. The icon only opens the
 * dialog; the reset is dispatched by the primary action alone, and the other ways out just close
 * it. No request is made here, as PainRating sends each contraction when it is rated.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { IconButton } from "@/design/IconButton"
import { AlertModal } from "@/design/overlays/AlertModal"
import { useAppDispatch } from "@/store/hooks"
import { lastContractionCreators } from "@/store/slices/lastContraction"

/** Closes the session, so that the next contraction starts another one. */
export const SaveSessionButton = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.CONTRACTION.RELOAD_MODAL",
  })
  const dispatch = useAppDispatch()
  const [isAsking, setIsAsking] = useState(false)
  const close = () => setIsAsking(false)
  return (
    <>
      <IconButton
        name="refresh"
        variant="secondary"
        accessibilityLabel={t("SAVE")}
        onPress={() => setIsAsking(true)}
      />
      <AlertModal
        isVisible={isAsking}
        onClose={close}
        title={t("TITLE")}
        description={t("DESCRIPTION")}
        primaryAction={{
          label: t("SAVE"),
          onPress: () => {
            // Comes before the reset, since ContractionScreen renders this button and its dialog
            // only while a session is open.
            close()
            dispatch(lastContractionCreators.reset())
          },
        }}
        secondaryAction={{ label: t("LATER"), onPress: close }}
      />
    </>
  )
}
