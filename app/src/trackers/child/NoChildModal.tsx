import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, TAB_NAMES } from "@/navigation/routes"
import type { Tool } from "@/navigation/toolRegistry"
import { useSelectCurrentChildren } from "@/store/slices/user"

export const useCheckIfHasKid = () => useSelectCurrentChildren().length > 0

interface NoChildModalProps {
  /** The tool that the user wanted to open. The modal is shown while it is set. */
  tool?: Tool
  close: () => void
}

/** Invites a user without children to add one, to use a tool that needs it. */
export const NoChildModal = ({ tool, close }: NoChildModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.MODAL.NO_CHILD" })
  if (!tool) return null

  const addChild = () => {
    close()
    navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, {
      originScreen: TAB_NAMES.JOURNALING,
      targetScreen: tool.screen,
    })
  }

  return (
    <AlertModal
      isVisible
      onClose={close}
      pictogram={{ name: tool.pictogram }}
      title={t("TITLE")}
      description={t(`DESCRIPTION.${tool.needs?.text}`)}
      inlineActions={false}
      primaryAction={{ label: t("CTA1"), onPress: addChild }}
      secondaryAction={{ label: t("CTA2"), onPress: close }}
    />
  )
}
