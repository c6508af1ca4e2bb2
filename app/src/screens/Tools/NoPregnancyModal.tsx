import { useRoute } from "@react-navigation/native"
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import type { Tool } from "@/navigation/toolRegistry"

interface NoPregnancyModalProps {
  /** The tool that the user wanted to open. The modal is shown while it is set. */
  tool?: Tool
  close: () => void
  /** Whether the user can continue with an earlier pregnancy. */
  previousPregnancy: boolean
  onPressSecondary?: () => void
}

/** Invites a user without a pregnancy to add one, to use a tool that needs it. */
export const NoPregnancyModal = ({
  tool,
  close,
  previousPregnancy,
  onPressSecondary,
}: NoPregnancyModalProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: `JOURNALING.MODAL.${previousPregnancy ? "PREVIOUS_PREGNANCY" : "NO_PREGNANCY"}`,
  })
  const { name: originScreen } = useRoute()
  if (!tool) return null

  const addPregnancy = () => {
    close()
    navigate(COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN, { targetScreen: tool.screen, originScreen })
  }
  const goOn = () => {
    close()
    onPressSecondary?.()
  }

  return (
    <AlertModal
      isVisible
      onClose={close}
      pictogram={{ name: tool.pictogram }}
      title={t("TITLE")}
      description={t(`DESCRIPTION.${tool.needs?.text}`)}
      inlineActions={false}
      primaryAction={{ label: t("CTA"), onPress: addPregnancy }}
      secondaryAction={{ label: t("CTA2"), onPress: goOn }}
    />
  )
}
