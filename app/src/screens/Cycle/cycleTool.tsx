/*
 * Builds the fertility card: a data hook decides what there is to show, and the card component
 * draws it. A failed reading travels as data, so the card itself can show the failure. Null, given
 * while cycles or preferences load, makes the card draw a placeholder widget. With a cycle at
 * hand, the content is either the question about stale data or the fertility widget.
 */
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Loaded, type Reading } from "@/design/Loaded"
import { Text } from "@/design/Text"
import type { CycleData } from "@/domain/cycle"
import { isInUse } from "@/navigation/toolRegistry"

import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { AddFertilityBottomSheet } from "./card/AddFertilityBottomSheet"
import { ContentFertilityWidget } from "./card/ContentFertilityWidget"
import { StaleAnswers } from "./card/EmptyFertilityCard"
import { useAddFertility } from "./card/useAddFertility"
import {
  useFailedCycleReading,
  useIsLastEventClosedPregnancy,
  useMainFertilityCardVisible,
  useShowCycleStaleStateQuestion,
} from "./cycleState"
import { openFertility } from "./navigation"
import { CYCLE_TOOL } from "./register"

const TEXTS = "HOME.HEADER.FAMILY_CARDS.FERTILITY"

interface CycleNow {
  lastCycle?: CycleData
  /** Given when the cycle couldn't be read. */
  failed?: Reading
}

/**
 * The hooks all run before the first return, because React needs the same hooks in the same order
 * on each render. Without a cycle the widget is drawn as a placeholder, as it is during or just
 * after a pregnancy.
 */
const Content = ({ lastCycle, failed }: CycleNow) => {
  const { t } = useTranslation()
  const { data: preferences } = useCyclePreferences()
  const isPregnant = useCheckIfPregnant()
  const isPostPregnancy = useIsLastEventClosedPregnancy(lastCycle?.startDate)
  const isStaleQuestionShown = useShowCycleStaleStateQuestion(lastCycle)

  // Comes before the stale question, since a failed reading arrives without a lastCycle to ask
  // about.
  if (failed) return <Loaded reading={failed} />
  if (isStaleQuestionShown)
    return (
      <>
        <Text align="center">{t(`${TEXTS}.STALE.QUESTION`)}</Text>
        <StaleAnswers />
      </>
    )
  return (
    <>
      {isPostPregnancy && <Text>{t(`${TEXTS}.POST_PREGNANCY_DESCRIPTION`)}</Text>}
      <ContentFertilityWidget
        preferences={preferences}
        lastCycle={lastCycle}
        placeholder={isPregnant || isPostPregnancy || !lastCycle}
      />
    </>
  )
}

const CycleCard = ({ data, onDismiss }: ToolCardProps<CycleNow>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.FERTILITY" })
  const isPregnant = useCheckIfPregnant()
  // The button's action and the sheet's props come from one call, so the sheet drawn below is the
  // one that the button controls.
  const { add, sheet } = useAddFertility()
  return (
    <WidgetCard
      testID="fertility-widget"
      title={t("TITLE")}
      iconButton={{
        name: "add",
        "aria-label": useAddLabel(),
        disabled: isPregnant,
        onPress: add,
      }}
      onDismiss={onDismiss}
      onPress={openFertility}
    >
      {data ? <Content {...data} /> : <ContentFertilityWidget placeholder />}
      <AddFertilityBottomSheet {...sheet} />
    </WidgetCard>
  )
}

/**
 * The order of the checks matters: a failure wins over loading, so a card whose preferences are
 * still being read shows the failure at once. Undefined comes last, when the card is not visible,
 * there is no cycle, or the tool is not in use.
 */
export const cycleCard = createToolCard<CycleNow>({
  useData: () => {
    const cycles = useCycleDataList()
    const preferences = useCyclePreferences()
    const isVisible = useMainFertilityCardVisible()
    const failed = useFailedCycleReading()
    // The first entry counts as the latest cycle. An empty list gives undefined here, which ends
    // in undefined below.
    const lastCycle = cycles.data.at(0)
    if (failed) return { failed }
    if (cycles.isLoading || preferences.isLoading) return null
    return isVisible && lastCycle && isInUse(CYCLE_TOOL, [lastCycle.startDate])
      ? { lastCycle }
      : undefined
  },
  Card: CycleCard,
})
