/*
 * Fills the notification page with the texts of one variant and decides what going back means. The
 * first time, it swaps in the persuading texts; the second time, it continues through onNext.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useOverrideBackButton } from "../shared/backButton"
import type { CustomScreenProps } from "./customScreen"
import { NotificationPermission } from "./NotificationPermission"

interface OptInProps extends Pick<CustomScreenProps, "onNext" | "isLoading"> {
  variant: string
}

/** Asks for notifications. After a first "no" it explains them again. */
export const NotificationPermissionComponent = ({ variant, onNext, isLoading }: OptInProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "ON_BOARDING.OPT_IN" })
  const [isPersuading, setIsPersuading] = useState(false)
  // Only the texts change. The variant stays the same, so the page keeps its state, and neither
  // the permission check nor the view event runs again.
  const pitch = isPersuading ? "PERSUASION_STEP" : variant

  const goBack = () => {
    if (isPersuading) void onNext()
    else setIsPersuading(true)
  }
  useOverrideBackButton(() => {
    goBack()
    return true
  })

  return (
    <NotificationPermission
      variant={variant}
      screenName={variant}
      title={t(`${pitch}.TITLE`)}
      description={t(`${pitch}.DESCRIPTION`)}
      CTALabel={t(`${pitch}.CTA_LABEL`)}
      onNext={onNext}
      onBackPress={goBack}
      isSubmitting={isLoading}
    />
  )
}
