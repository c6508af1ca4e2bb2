import { useEffect } from "react"
import { useTranslation } from "react-i18next"

import { logFamilySelectShare, logFamilyViewInfo } from "@/analytics/accountEvents"
import { Button } from "@/design/Button"
import { Markdown } from "@/design/Markdown"
import { NavBar } from "@/design/NavBar"

import { HighFivePage } from "./HighFivePage"

interface FamilyAccountInfoScreenProps {
  isVisible: boolean
  onClose: () => void
}

/** What sharing brings, before the first invitation. */
export const FamilyAccountInfoScreen = ({ isVisible, onClose }: FamilyAccountInfoScreenProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.INFO" })
  useEffect(() => {
    if (isVisible) void logFamilyViewInfo()
  }, [isVisible])
  if (!isVisible) return null

  const share = () => {
    void logFamilySelectShare()
    onClose()
  }
  return (
    <HighFivePage
      header={<NavBar />}
      title={t("TITLE")}
      actions={<Button size="lg" alignSelf="stretch" label={t("CTA")} onPress={share} />}
    >
      <Markdown content={t("DESCRIPTION")} />
    </HighFivePage>
  )
}
