import { useTranslation } from "react-i18next"

import type { PictogramName } from "@/design/Pictogram/Pictogram"
import type { AccentName } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { MODAL_ORIGIN, type ModalOrigin } from "@/trackers/child/NoChildModal"
import { PREGNANCY_MODAL_ORIGIN, type PregnancyModalOrigin } from "./NoPregnancyModal"
import { WidgetRowWithNoChild, WidgetRowWithNoPregnancy } from "./WidgetRow"

interface Tool<Origin> {
  /** Where the texts of the row stand. */
  texts: string
  picto: PictogramName
  origin: Origin
  screen: string
}

type RowProps = {
  accent?: AccentName
  /** Called before the tool opens. */
  onPress?: () => void
  childId?: number
}

const useToolRow = <Origin,>(
  { texts, picto, origin, screen }: Tool<Origin>,
  { accent, onPress, childId }: RowProps,
) => {
  const { t } = useTranslation()
  return {
    accent,
    picto,
    origin,
    label: t(`TOOLS.HOME.WIDGETS.${texts}.TITLE`),
    description: t(`TOOLS.HOME.WIDGETS.${texts}.DESCRIPTION`),
    onPress: () => {
      onPress?.()
      navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params: { childId } })
    },
  }
}

const createChildRow = (tool: Tool<ModalOrigin>) => (props: RowProps) => (
  <WidgetRowWithNoChild {...useToolRow(tool, props)} />
)

const createPregnancyRow = (tool: Tool<PregnancyModalOrigin>) => (props: RowProps) => (
  <WidgetRowWithNoPregnancy {...useToolRow(tool, props)} />
)

/** The row of each tool, by its id. */
export const unfilteredRowWidgets = {
  "child-feed": createChildRow({
    texts: "MEAL",
    picto: "BabyBottle",
    origin: MODAL_ORIGIN.FEED,
    screen: JOURNALING_STACK.CHILD_FEED_SCREEN,
  }),
  "child-sleep": createChildRow({
    texts: "SLEEP",
    picto: "Bed",
    origin: MODAL_ORIGIN.SLEEP,
    screen: JOURNALING_STACK.SLEEP_SCREEN,
  }),
  "child-diaper": createChildRow({
    texts: "DIAPER",
    picto: "Diaper",
    origin: MODAL_ORIGIN.DIAPER,
    screen: JOURNALING_STACK.DIAPER_SCREEN,
  }),
  "user-contraction": createPregnancyRow({
    texts: "CONTRACTION",
    picto: "Lightning",
    origin: PREGNANCY_MODAL_ORIGIN.CONTRACTIONS,
    screen: JOURNALING_STACK.CONTRACTION_SCREEN,
  }),
}
