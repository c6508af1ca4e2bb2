/*
 * Makes one home card for each kind of measure, showing the latest value and the day it was added
 * for. A card reads its measures from the lists it is given, opens the growth screen on its own
 * kind, and can add a measure in place. It shows nothing for a child without measures up to today.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import {
  type ChildGrowthMeasure,
  readChildCranials,
  readChildHeights,
  readChildWeights,
} from "@/api/childGrowth"
import type { ToolLists } from "@/api/homeTools"
import { getDayText } from "@/domain/dates"
import { getValuesAndUnits } from "@/domain/units"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { HomeCardProps } from "@/navigation/toolRegistry"
import { formatDayAdded } from "@/trackers/home/dateAdded"
import { useIsImperial } from "@/trackers/measures/useIsImperial"
import { openTool } from "@/trackers/openTool"

import { ActiveToolCard } from "../Home/ActiveToolCard"
import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"
import { useAddMeasure } from "./useAddMeasure"

/**
 * Called once for each kind when the module loads, so each card is a component with a fixed
 * identity, and its kind and reader can't change between renders. That is why the memo below needs
 * `lists` alone.
 */
const createHomeCard =
  (chart: DisplayedChart, readMeasures: (lists: ToolLists) => ChildGrowthMeasure[]) =>
  ({ child, lists }: HomeCardProps) => {
    const { t } = useTranslation()
    const { text, unit, fractionDigits } = GROWTH_KINDS[chart]
    const isImperial = useIsImperial(unit)
    // Measures dated after today are left out. The dates are compared as texts, which works when
    // both are written year first, as in 2026-01-10.
    const measures = useMemo(
      () => readMeasures(lists).filter(({ date }) => date <= getDayText()),
      [lists],
    )
    const { add, alert } = useAddMeasure({ child, chart, measures })
    const last = measures.at(-1)
    // Comes after the hooks, which must run even when there is no card.
    if (!last) return null
    const digits = isImperial ? 0 : fractionDigits
    return (
      <>
        <ActiveToolCard
          title={t(`HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.GROWTH.TITLE.${text}`)}
          illustration={{ name: "Graph" }}
          measureLabel={getValuesAndUnits({
            value: last.value,
            unit,
            isImperial,
            fractionDigits: digits,
          }).join(" ")}
          dateLabel={formatDayAdded(last.date, t)}
          onPress={() =>
            openTool(JOURNALING_STACK.KID_GROWTH_SCREEN, { childId: child.id, initialTab: chart })
          }
          onAddPress={add}
        />
        {alert}
      </>
    )
  }

/**
 * A list that is missing counts as an empty one, so its card stays hidden.
 */
export const WeightHomeCard = createHomeCard("weight", ({ childWeight }) =>
  readChildWeights(childWeight ?? []),
)
export const HeightHomeCard = createHomeCard("height", ({ childHeight }) =>
  readChildHeights(childHeight ?? []),
)
export const CranialHomeCard = createHomeCard("cranial", ({ childCranialPerimeter }) =>
  readChildCranials(childCranialPerimeter ?? []),
)
