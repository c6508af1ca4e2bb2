/*
 * Shows an alert with a picture and one button, whose press calls the same `onClose` that the
 * modal itself receives. It keeps no state: the parent controls it through `isVisible` and has to
 * change that in `onClose` for the alert to go.
 */
import { useTranslation } from "react-i18next"

import { Image } from "@/design/Image"
import { AlertModal } from "@/design/overlays/AlertModal"

interface UnavailableChatModalProps {
  isVisible: boolean
  onClose: () => void
}

/** Tells that nobody answers in this country yet. */
export const UnavailableChatModal = (props: UnavailableChatModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT.UNAVAILABLE_MODAL" })
  return (
    <AlertModal
      {...props}
      testID="UnavailableChatModal"
      IllustrationComponent={
        <Image
          source={require("@/resources/images/cloud_professionals.webp")}
          style={{ width: "80%", aspectRatio: 343 / 216 }}
        />
      }
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{ label: t("CTA"), onPress: props.onClose }}
    />
  )
}
