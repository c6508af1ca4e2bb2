import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import { logFamilyShareInvite } from "@/analytics/accountEvents"
import { reviewInApp } from "@/content/reviewInApp"
import { Button } from "@/design/Button"
import { Modal } from "@/design/overlays/Modal"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { DYNAMIC_LINKS, dynamicLinksOrigin } from "@/navigation/deepLinks"
import { goBack, navigationRef } from "@/navigation/navigate"
import { NAVIGATOR_NAMES } from "@/navigation/routes"
import { shareText } from "@/platform/device/shareSheet"
import { leaveSheet } from "../shared/leaveSheet"
import { HighFivePage } from "./HighFivePage"

const LINK = dynamicLinksOrigin + DYNAMIC_LINKS.SHARE_ACCOUNT

interface ShareAccountSuccessScreenProps {
  linkedEmail: string
  isVisible: boolean
  onClose: () => void
  origin?: "onboarding"
}

/** After an invitation was sent: offers to send the co-parent a link to the app, too. */
export const ShareAccountSuccessScreen = ({
  linkedEmail,
  isVisible,
  onClose,
  origin,
}: ShareAccountSuccessScreenProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.SUCCESS" })
  const [isSharing, setIsSharing] = useState(false)

  const share = async () => {
    setIsSharing(true)
    const answer = await shareText(t("SHARE_MSG", { link: LINK })).catch((error: unknown) => error)
    setIsSharing(false)
    if (answer !== "shared") return console.warn("The link wasn't shared", answer)
    void logFamilyShareInvite()
    onClose()
    void reviewInApp()
  }

  const postpone = () =>
    leaveSheet(onClose, () => {
      if (origin === "onboarding")
        navigationRef.reset({ index: 0, routes: [{ name: NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR }] })
      else goBack()
    })

  return (
    <Modal isVisible={isVisible} onClose={onClose} animationType="slide" style={styles.page}>
      <HighFivePage
        title={t("TITLE", { email: linkedEmail })}
        actions={
          <>
            <Button
              size="lg"
              alignSelf="stretch"
              label={t("CTA_PRIMARY")}
              isLoading={isSharing}
              onPress={share}
            />
            <Button variant="ghost" color="danger" label={t("CTA_SECONDARY")} onPress={postpone} />
          </>
        }
      >
        <Text align="center">{t("DESCRIPTION")}</Text>
      </HighFivePage>
    </Modal>
  )
}

const styles = StyleSheet.create({ page: { backgroundColor: colorTokens.surface.secondary } })
