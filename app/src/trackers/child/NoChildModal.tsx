import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import type { PictogramProps } from "@/design/Pictogram/Pictogram"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, JOURNALING_STACK, TAB_NAMES } from "@/navigation/routes"
import { useSelectCurrentChildren } from "@/store/slices/user"

/** The tools that need a child. */
export const MODAL_ORIGIN = {
  GROWTH: "growth",
  SLEEP: "sleep",
  FEED: "feed",
  DIAPER: "diaper",
  DIVERSIFICATION: "diversification",
  APPOINTMENT: "appointment",
  CALENDAR: "calendar",
} as const
export type ModalOrigin = (typeof MODAL_ORIGIN)[keyof typeof MODAL_ORIGIN]

interface Tool {
  pictogram: PictogramProps["name"]
  text: keyof typeof MODAL_ORIGIN
  /** Where the user goes on once the child is there. */
  screen?: string
}

const TOOLS: Record<ModalOrigin, Tool> = {
  growth: { pictogram: "Graph", text: "GROWTH", screen: JOURNALING_STACK.KID_GROWTH_SCREEN },
  sleep: { pictogram: "Bed", text: "SLEEP", screen: JOURNALING_STACK.SLEEP_SCREEN },
  feed: { pictogram: "BabyBottle", text: "FEED", screen: JOURNALING_STACK.CHILD_FEED_SCREEN },
  diaper: { pictogram: "Diaper", text: "DIAPER", screen: JOURNALING_STACK.DIAPER_SCREEN },
  diversification: {
    pictogram: "Food",
    text: "DIVERSIFICATION",
    screen: JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN,
  },
  appointment: { pictogram: "Calendar", text: "APPOINTMENT" },
  calendar: { pictogram: "Calendar", text: "CALENDAR", screen: JOURNALING_STACK.CHILD_CALENDAR },
}

export const useCheckIfHasKid = () => useSelectCurrentChildren().length > 0

interface NoChildModalProps {
  /** The tool that was asked for; the modal shows while there is one. */
  origin?: ModalOrigin
  close: () => void
}

/** Offers to add a child to a user who asks for a child's tool without having one. */
export const NoChildModal = ({ origin, close }: NoChildModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.MODAL.NO_CHILD" })
  if (!origin) return null
  const { pictogram, text, screen } = TOOLS[origin]

  const addChild = () => {
    close()
    navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, {
      originScreen: TAB_NAMES.JOURNALING,
      targetScreen: screen,
    })
  }

  return (
    <AlertModal
      isVisible
      onClose={close}
      pictogram={{ name: pictogram }}
      title={t("TITLE")}
      description={t(`DESCRIPTION.${text}`)}
      inlineActions={false}
      primaryAction={{ label: t("CTA1"), onPress: addChild }}
      secondaryAction={{ label: t("CTA2"), onPress: close }}
    />
  )
}
