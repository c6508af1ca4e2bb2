/*
 * Holds the texts and alerts for feeds that can't be saved or whose values aren't plausible. The
 * two exported modals only choose a text key; `ImplausibleAlert` does the drawing.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

import type { QuantityError } from "./bottle"

/** The texts for a feed that couldn't be saved. */
export const getFeedFailure = () => ({
  title: "JOURNALING.FEED.ERROR_CREATE.TITLE",
  description: "JOURNALING.FEED.ERROR_CREATE.DESCRIPTION",
})

/**
 * `text` is a translation key and also the switch: the alert is visible while there is one.
 */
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

/**
 * Keyed by the values of `QuantityError`, so a new reason needs an entry here.
 */
const QUANTITY_TEXTS = { tooHigh: "BABY_BOTTLE_HIGH", tooLow: "BABY_BOTTLE_LOW" }

export const ErrorBabyBottleQuantityModal = ({
  reason,
  onClose,
}: {
  reason?: QuantityError
  onClose: () => void
}) => <ImplausibleAlert text={reason && QUANTITY_TEXTS[reason]} onClose={onClose} />

export const ErrorBreastfeedTooLongModal = ({
  isVisible,
  onClose,
}: {
  isVisible: boolean
  onClose: () => void
}) => <ImplausibleAlert text={isVisible ? "BREASTFEED_LENGTH" : undefined} onClose={onClose} />
