import { useEffect, useState } from "react"

import { ApiErrorAlert } from "@/navigation/alerts/ApiErrorAlert"
import { VersionAlert } from "@/navigation/alerts/VersionAlert"
import { useDmaConsent } from "@/store/localeHooks"

import { DmaConsentModal } from "./DmaConsentModal"

const useConsentQuestion = () => {
  const { preference, granularSettings } = useDmaConsent()
  const [isShown, setIsShown] = useState(false)
  const isDue = !preference && granularSettings.isEeaUser
  useEffect(() => {
    if (isDue) setIsShown(true)
  }, [isDue])
  return { isVisible: isShown, onClose: () => setIsShown(false) }
}

/** What can come over any screen by itself. */
export const AppAlerts = () => (
  <>
    <VersionAlert />
    <ApiErrorAlert />
    <DmaConsentModal {...useConsentQuestion()} />
  </>
)
