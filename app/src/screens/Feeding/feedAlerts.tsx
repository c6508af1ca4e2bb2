import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/AlertModal"

import type { QuantityError } from "./bottle"

interface AlertProps {
  isVisible: boolean
  onClose: () => void
}

/** Everything that was entered stays. */
export const SaveErrorAlert = (props: AlertProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.ERROR_CREATE" })
  return <AlertModal {...props} title={t("TITLE")} description={t("DESCRIPTION")} />
}

const ImplausibleAlert = ({ text, onClose }: { text?: string; onClose: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.MODAL.ERROR" })
  return (
    <AlertModal
      isVisible={!!text}
      onClose={onClose}
      title={t("TITLE")}
      description={text && t(text)}
      primaryAction={{ label: t("CTA"), onPress: onClose }}
    />
  )
}

const QUANTITY_TEXTS = { tooHigh: "BABY_BOTTLE_HIGH", tooLow: "BABY_BOTTLE_LOW" }

export const ErrorBabyBottleQuantityModal = ({
  reason,
  onClose,
}: {
  reason?: QuantityError
  onClose: () => void
}) => <ImplausibleAlert text={reason && QUANTITY_TEXTS[reason]} onClose={onClose} />

export const ErrorBreastfeedTooLongModal = ({ isVisible, onClose }: AlertProps) => (
  <ImplausibleAlert text={isVisible ? "BREASTFEED_LENGTH" : undefined} onClose={onClose} />
)

/** Asks before durations entered by hand take the place of the timed ones. */
export const ManualInputModal = ({
  isVisible,
  onPress,
  onCancelPress,
}: {
  isVisible: boolean
  onPress: () => void
  onCancelPress: () => void
}) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.MODAL.MANUAL" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onCancelPress}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      inlineActions={false}
      primaryAction={{ label: t("CTA1"), onPress }}
      secondaryAction={{ label: t("CTA2"), onPress: onCancelPress }}
    />
  )
}
