/*
 * Presents account sharing with one button that leads on. The component doesn't navigate: the
 * parent shows it in place of its own content and removes it when onClose is called.
 */
import { useEffect } from "react"
import { useTranslation } from "react-i18next"

import { logFamilySelectShare, logFamilyViewInfo } from "@/analytics/accountEvents"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Markdown } from "@/design/markdown/Markdown"

import { HighFivePage } from "./HighFivePage"

/** What sharing brings, before the first invitation. */
export const FamilyAccountInfoScreen = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.INFO" })
  // The empty dependency list ties the view event to mounting, so renders don't log it again.
  useEffect(() => {
    void logFamilyViewInfo()
  }, [])

  // Nothing is sent to anybody here; the invitation form follows once the page is closed.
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
