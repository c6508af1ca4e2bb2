import { useTranslation } from "react-i18next"

import type { AccentName } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { MODAL_ORIGIN } from "./NoChildModal"
import { PREGNANCY_MODAL_ORIGIN } from "./NoPregnancyModal"
import { WidgetRowWithNoChild, WidgetRowWithNoPregnancy } from "./WidgetRow"

type RowProps = {
  accent?: AccentName
  /** Called before the tool opens. */
  onPress?: () => void
  childId?: number
}

const openTool = (screen: string, { onPress, childId }: RowProps) => {
  onPress?.()
  navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params: { childId } })
}

const FeedRow = (props: RowProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.MEAL" })
  return (
    <WidgetRowWithNoChild
      accent={props.accent}
      picto="BabyBottle"
      origin={MODAL_ORIGIN.FEED}
      label={t("TITLE")}
      description={t("DESCRIPTION")}
      onPress={() => openTool(JOURNALING_STACK.CHILD_FEED_SCREEN, props)}
    />
  )
}

const SleepRow = (props: RowProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.SLEEP" })
  return (
    <WidgetRowWithNoChild
      accent={props.accent}
      picto="Bed"
      origin={MODAL_ORIGIN.SLEEP}
      label={t("TITLE")}
      description={t("DESCRIPTION")}
      onPress={() => openTool(JOURNALING_STACK.SLEEP_SCREEN, props)}
    />
  )
}

const ContractionRow = (props: RowProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.CONTRACTION" })
  return (
    <WidgetRowWithNoPregnancy
      accent={props.accent}
      picto="Lightning"
      origin={PREGNANCY_MODAL_ORIGIN.CONTRACTIONS}
      label={t("TITLE")}
      description={t("DESCRIPTION")}
      onPress={() => openTool(JOURNALING_STACK.CONTRACTION_SCREEN, props)}
    />
  )
}

/** The row of each tool, by its id. */
export const unfilteredRowWidgets = {
  "child-feed": FeedRow,
  "child-sleep": SleepRow,
  "user-contraction": ContractionRow,
}
