/*
 * Provides the weight card among the tools: monthly bars, a button that adds a weight, and a press
 * that opens the weight page. The data hook at the end turns the raw list into weights, and
 * WeightCard receives them as data. The card finds the pregnancy's start itself, since the weights
 * alone don't tell in which month a bar belongs.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import {
  readWeights,
  type UserWeightMeasure,
  useGetUserWeightPreviousPregnancyList,
} from "@/api/userWeights"
import { getDayText } from "@/domain/dates"
import { isPregnancy } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { useWithPregnancy } from "../Tools/useWithPregnancy"
import { MonthlyWeightHistogram } from "./MonthlyWeightHistogram"
import { getNextWeightScreen } from "./navigation"
import { WEIGHT_TOOL } from "./register"

const NO_WEIGHTS: UserWeightMeasure[] = []
const CHART_HEIGHT = 224

const openWeight = () => openTool(JOURNALING_STACK.MY_WEIGHT_SCREEN)

const WeightCard = ({ data: weights, onDismiss }: ToolCardProps<UserWeightMeasure[]>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.MY_WEIGHT" })
  const pregnancy = useSelectCurrentPregnancy()
  const isPregnant = isPregnancy(pregnancy)
  // The previous pregnancy is requested only if there is no current one and the card has weights;
  // otherwise its start isn't needed.
  const previous = useGetUserWeightPreviousPregnancyList({ enabled: !isPregnant && !!weights })
  const start = isPregnant ? pregnancy.start : previous.data?.pregnancy?.start
  // The hook returns the press handler together with an alert, which has to be rendered inside the
  // card for the handler to be able to show it.
  const { openWithPregnancy, noPregnancyAlert } = useWithPregnancy(WEIGHT_TOOL, openWeight)

  return (
    <WidgetCard
      testID="my-weight-widget"
      title={t("TITLE")}
      iconButton={{
        name: "add",
        testID: "add-button",
        "aria-label": useAddLabel(),
        disabled: !isPregnant,
        onPress: () => {
          // An empty list leads to the form for the initial weight, undefined weights to the plain
          // add form without a previous measure.
          const { screen, params } = getNextWeightScreen(weights)
          openTool(screen, params)
        },
      }}
      onDismiss={onDismiss}
      onPress={openWithPregnancy}
    >
      <MonthlyWeightHistogram
        weights={weights ?? NO_WEIGHTS}
        pregnancyStart={start ?? getDayText()}
        height={CHART_HEIGHT}
        enableMeasureSelected={false}
      />
      {noPregnancyAlert}
    </WidgetCard>
  )
}

export const weightCard = createToolCard({
  useData: ({ lists: { appUserWeight }, isInUse }) => {
    // Memoised on the raw list, so that the card gets the same array until that list changes.
    const weights = useMemo(() => readWeights(appUserWeight ?? []), [appUserWeight])
    // Undefined stands for a tool that isn't in use, as opposed to an empty list for one that is
    // in use but has no weights.
    return isInUse ? weights : undefined
  },
  Card: WeightCard,
})
