/*
 * Shows a dialog that offers a therapy programme, for the few slugs that have a text here. The
 * same table decides both what can be offered and what the dialog says, so a caller can check a
 * slug before it opens the dialog.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

/**
 * Adding a slug here is what makes its programme eligible. Both sleep programmes share one text.
 */
const DESCRIPTIONS: Record<string, string> = {
  post_partum: "THERAPY.PROMOTE_MODAL.POST_PARTUM_DESCRIPTION",
  sleep: "THERAPY.PROMOTE_MODAL.SLEEP_DESCRIPTION",
  sleep_cs: "THERAPY.PROMOTE_MODAL.SLEEP_DESCRIPTION",
}

/** Only programmes with a text can be offered. */
export const hasDescription = (slug: string) => Object.hasOwn(DESCRIPTIONS, slug)

type PromotionAlertProps = {
  matchingTherapySlug?: string
  onAcceptPress: () => void
  onDeclinePress: () => void
}

/** Offers the programme that suits a new family member. */
export const PromotionAlert = ({
  matchingTherapySlug,
  onAcceptPress,
  onDeclinePress,
}: PromotionAlertProps) => {
  const { t } = useTranslation()
  // Without a slug or a text there is nothing to show, and the lookup below would yield undefined.
  if (!matchingTherapySlug || !hasDescription(matchingTherapySlug)) return null
  return (
    <AlertModal
      isVisible
      title={t("THERAPY.PROMOTE_MODAL.TITLE")}
      description={t(DESCRIPTIONS[matchingTherapySlug])}
      primaryAction={{ label: t("THERAPY.PROMOTE_MODAL.CTA.DISCOVER"), onPress: onAcceptPress }}
      secondaryAction={{ label: t("THERAPY.PROMOTE_MODAL.CTA.DECLINE"), onPress: onDeclinePress }}
    />
  )
}
