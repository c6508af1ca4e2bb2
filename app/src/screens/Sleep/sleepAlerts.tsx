/*
 * Holds two dialogs for entering a sleep. Neither keeps any state: the parent shows and hides them
 * through isVisible.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface AlertProps {
  isVisible: boolean
  onClose: () => void
}

export const TooLongModal = ({ isVisible, onClose }: AlertProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP.MODAL.TOO_LONG" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("CTA"), onPress: onClose }}
    />
  )
}

/** Asks whether a paused sleep has ended, when the parent leaves the screen. */
export const ActiveTimerModal = ({
  isVisible,
  onClose: onLater,
  onSave,
}: AlertProps & { onSave: () => void }) => {
  // Dismissing the dialog counts as the second answer, since both call onLater, so only the first
  // button saves. onClose isn't called here after onSave, so hiding the dialog then is left to the
  // parent's handler.
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP.MODAL.ACTIVE_TIMER" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onLater}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("CTA1"), onPress: onSave }}
      secondaryAction={{ label: t("CTA2"), onPress: onLater }}
    />
  )
}
