import { useRoute } from "@react-navigation/native"
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import type { PictogramProps } from "@/design/Pictogram/Pictogram"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, JOURNALING_STACK } from "@/navigation/routes"

/** The tools that need a pregnancy. */
export const PREGNANCY_MODAL_ORIGIN = {
  MY_WEIGHT: "myWeight",
  CONTRACTIONS: "contraction",
} as const
export type PregnancyModalOrigin =
  (typeof PREGNANCY_MODAL_ORIGIN)[keyof typeof PREGNANCY_MODAL_ORIGIN]

interface Tool {
  pictogram: PictogramProps["name"]
  text: string
  screen: string
}

const TOOLS: Record<PregnancyModalOrigin, Tool> = {
  myWeight: { pictogram: "Graph", text: "MY_WEIGHT", screen: JOURNALING_STACK.MY_WEIGHT_SCREEN },
  contraction: {
    pictogram: "Lightning",
    text: "CONTRACTION",
    screen: JOURNALING_STACK.CONTRACTION_SCREEN,
  },
}

interface NoPregnancyModalProps {
  /** The tool that was asked for; the modal shows while there is one. */
  origin?: PregnancyModalOrigin
  close: () => void
  /** Whether the user can go on with an earlier pregnancy. */
  previousPregnancy: boolean
  onPressSecondary?: () => void
}

/** Offers to add a pregnancy to a user who asks for its tools without having one. */
export const NoPregnancyModal = ({
  origin,
  close,
  previousPregnancy,
  onPressSecondary,
}: NoPregnancyModalProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: `JOURNALING.MODAL.${previousPregnancy ? "PREVIOUS_PREGNANCY" : "NO_PREGNANCY"}`,
  })
  const { name: originScreen } = useRoute()
  if (!origin) return null
  const { pictogram, text, screen } = TOOLS[origin]

  const addPregnancy = () => {
    close()
    navigate(COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN, { targetScreen: screen, originScreen })
  }
  const goOn = () => {
    close()
    onPressSecondary?.()
  }

  return (
    <AlertModal
      isVisible
      onClose={close}
      pictogram={{ name: pictogram }}
      title={t("TITLE")}
      description={t(`DESCRIPTION.${text}`)}
      inlineActions={false}
      primaryAction={{ label: t("CTA"), onPress: addPregnancy }}
      secondaryAction={{ label: t("CTA2"), onPress: goOn }}
    />
  )
}
