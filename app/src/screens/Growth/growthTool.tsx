/*
 * Provides the growth card of the tools page in two forms. `useData` turns the lists into measures
 * when the tool is in use, and `Card` then shows the child's own chart; otherwise it shows an
 * example that can be dismissed. Both forms keep their own choice of kind, share `Chart`, and open
 * the growth screen on the kind that is chosen.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import {
  type ChildGrowthMeasure,
  readChildCranials,
  readChildHeights,
  readChildWeights,
} from "@/api/childGrowth"
import { ChipList } from "@/design/ChipList"
import { getDayText } from "@/domain/dates"
import { GENDER, type Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { useWithChild } from "../Tools/useWithChild"
import { DISPLAYED_CHART, type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import { getMaximumMonths } from "./growthScale"
import { NormalizedCharts } from "./NormalizedCharts"
import { GROWTH_TOOL } from "./register"
import { useAddMeasure } from "./useAddMeasure"

const CHART_HEIGHT = 224
/**
 * The longest span that `getMaximumMonths` allows, so an example shows the curves in full.
 */
const EXAMPLE_MONTHS = 60

/** Each list oldest first. */
type Measures = Record<DisplayedChart, ChildGrowthMeasure[]>

interface ChartProps {
  child?: Kid
  chart: DisplayedChart
  selectChart: (chart: DisplayedChart) => void
  measures?: ChildGrowthMeasure[]
}

/**
 * Works with or without a child. Without one the curves are those for boys, starting from today;
 * without measures the axis covers the example's 60 months even if the child is known. The chart
 * gets no selection handler here, so its caption stays on the last measure.
 */
const Chart = ({ child, chart, selectChart, measures }: ChartProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.GROWTH.NAV" })
  return (
    <>
      <ChipList
        data={Object.values(DISPLAYED_CHART).map(id => ({ id, label: t(GROWTH_KINDS[id].text) }))}
        selectedItemId={chart}
        onSelectedChange={({ id }) => selectChart(id)}
      />
      <NormalizedCharts
        key={chart}
        data={measures}
        chart={chart}
        sex={child?.sex ?? GENDER.M}
        initialDate={child?.birthDay ?? getDayText()}
        maximumMonths={child && measures ? getMaximumMonths(child.birthDay) : EXAMPLE_MONTHS}
        height={CHART_HEIGHT}
      />
    </>
  )
}

const openGrowth = (child: Kid, initialTab?: DisplayedChart) =>
  openTool(JOURNALING_STACK.KID_GROWTH_SCREEN, { childId: child.id, initialTab })

/**
 * The card for a tool in use. The chosen kind decides which list is drawn, what the add button
 * adds and where a press on the card leads.
 */
const HydratedCard = ({ child, data }: { child: Kid; data: Measures }) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.GROWTH" })
  const [chart, setChart] = useState<DisplayedChart>("weight")
  const measures = data[chart]
  const { hasAccess, add, alert } = useAddMeasure({ child, chart, measures })
  // `useAddLabel` is a hook called within the props, so this return must be reached on each
  // render. The add button is faded without access but still calls `add`.
  return (
    <WidgetCard
      testID="growth-widget"
      title={t("TITLE")}
      iconButton={{
        name: "add",
        "aria-label": useAddLabel(),
        onPress: add,
        style: !hasAccess && { opacity: 0.5 },
      }}
      onPress={() => openGrowth(child, chart)}
    >
      <Chart child={child} chart={chart} selectChart={setChart} measures={measures} />
      {alert}
    </WidgetCard>
  )
}

const ExampleCard = ({ child, onDismiss }: ToolCardProps<Measures>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.GROWTH" })
  const [chart, setChart] = useState<DisplayedChart>("weight")
  // `child` may be absent, so the action isn't run with it directly: `withChild` makes the press
  // handler and passes the child to open as `owner`.
  const { withChild, noChildAlert } = useWithChild(GROWTH_TOOL, child)
  return (
    <WidgetCard
      testID="growth-widget"
      title={t("TITLE")}
      iconButton={{ name: "close" }}
      onDismiss={onDismiss}
      onPress={withChild(owner => openGrowth(owner, chart))}
    >
      <Chart child={child} chart={chart} selectChart={setChart} />
      {noChildAlert}
    </WidgetCard>
  )
}

export const growthCard = createToolCard<Measures>({
  useData: ({ lists: { childWeight, childHeight, childCranialPerimeter }, isInUse }) => {
    // The memo runs before `isInUse` is looked at, as hooks can't be conditional. Missing lists
    // become empty ones.
    const measures = useMemo(
      () => ({
        weight: readChildWeights(childWeight ?? []),
        height: readChildHeights(childHeight ?? []),
        cranial: readChildCranials(childCranialPerimeter ?? []),
      }),
      [childWeight, childHeight, childCranialPerimeter],
    )
    // Undefined is what selects the example. A tool in use with no measures still returns three
    // empty lists, so it gets the child's own card, with an axis that follows the child's age.
    return isInUse ? measures : undefined
  },
  // The two cards are different components, so going from the example to the real one starts again
  // at weight.
  Card: ({ child, data, onDismiss }) =>
    child && data ? (
      <HydratedCard child={child} data={data} />
    ) : (
      <ExampleCard child={child} onDismiss={onDismiss} />
    ),
})
