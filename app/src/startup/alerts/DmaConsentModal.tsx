/*
 * Shows the advertising question as an alert with two answers and a link to the privacy page.
 * Either button stores a complete preference in the dmaConsent slice and then calls onClose, while
 * the link leaves the alert open. Visibility belongs to the parent, so the modal keeps no state of
 * its own.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { Text } from "@/design/Text"
import { openAddress } from "@/platform/page/linking"
import { BuildEnv } from "@/platform/start/buildEnv"
import { useAppDispatch } from "@/store/hooks"
import { setPreference } from "@/store/slices/dmaConsent"

interface DmaConsentModalProps {
  isVisible: boolean
  onClose: () => void
}

/** Asks whether advertising data may be personalised and shared. Closing it gives no answer. */
export const DmaConsentModal = ({ isVisible, onClose }: DmaConsentModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.DMA_CONSENT_MODAL" })
  const dispatch = useAppDispatch()

  // Returns the press handler for one status. One press sets both advertising flags alike:
  // CONSENT_DENIED stores adPersonalization and adUserData as false, which differs from having no
  // preference at all.
  const answer = (status: "CONSENT_GIVEN" | "CONSENT_DENIED") => () => {
    const isGiven = status === "CONSENT_GIVEN"
    dispatch(
      setPreference({
        status,
        source: "FIRST_LAUNCH_MODAL",
        adPersonalization: isGiven,
        adUserData: isGiven,
      }),
    )
    onClose()
  }

  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={
        // As wide as the alert: the address is a single word, which breaks only then.
        <Text align="center" style={{ alignSelf: "stretch" }}>
          {t("DESCRIPTION")}
          {"\n"}
          <Text
            role="link"
            accent="sea"
            color="accentPrimaryHeavyContrast"
            onPress={() => openAddress(BuildEnv.AD_PRIVACY_URL)}
          >
            {t("GOOGLE_DATA_RESPONSIBILITY_LINK")}
          </Text>
        </Text>
      }
      primaryAction={{ label: t("ACCEPT"), onPress: answer("CONSENT_GIVEN") }}
      secondaryAction={{ label: t("DENY"), onPress: answer("CONSENT_DENIED") }}
    />
  )
}
