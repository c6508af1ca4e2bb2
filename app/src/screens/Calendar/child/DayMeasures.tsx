/*
 * Shows a child's growth measures and food tastings of one day as cards that open their editor or
 * food when pressed. Each chart gets its own component, which reads its full list and filters it
 * by day, so two weights on one day give two cards.
 */
import { useTranslation } from "react-i18next"

import { Loaded } from "@/design/Loaded"
import type { Kid } from "@/domain/user"
import { MeasureRecap } from "@/trackers/measures/MeasureRecap"

import { getTastings } from "../../Foods/foodLists"
import { HistoryCard } from "../../Foods/HistoryCard"
import { openFood } from "../../Foods/openFood"
import { useFoods } from "../../Foods/useFoods"
import { DISPLAYED_CHART, type DisplayedChart, GROWTH_KINDS } from "../../Growth/growthKinds"
import { goToEditChildGrowthMeasure } from "../../Growth/navigation"

interface DayOfChild {
  child: Kid
  day: string
}

const Measures = ({ child, day, chart }: DayOfChild & { chart: DisplayedChart }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  // The list hook comes from a table. This keeps to the rules of hooks because the parent keys
  // each `Measures` by its chart, so an instance calls the same hook throughout its life.
  const { text, unit, useList } = GROWTH_KINDS[chart]
  return useList(child.id)
    .data?.filter(({ date }) => date === day)
    .map(measure => (
      <MeasureRecap
        key={measure.id}
        value={measure.value}
        unit={unit}
        date={day}
        label={t(text)}
        onPress={() => goToEditChildGrowthMeasure(chart, measure)}
      />
    ))
}

const Tastings = ({ child, day }: DayOfChild) => {
  const { catalogue, foods, tastings } = useFoods(child)
  const ofDay = tastings.filter(tasting => tasting.day === day)
  // Checked outside `Loaded`, so a day without tastings shows no loading state for the catalogue.
  return ofDay.length ? (
    <Loaded reading={catalogue}>
      {getTastings(foods, ofDay).map(tasting => (
        <HistoryCard key={tasting.id} tasting={tasting} onPress={openFood} />
      ))}
    </Loaded>
  ) : null
}

/** The child's measures and tastings of a day. */
export const DayMeasures = (ofChild: DayOfChild) => (
  <>
    {Object.values(DISPLAYED_CHART).map(chart => (
      <Measures key={chart} {...ofChild} chart={chart} />
    ))}
    <Tastings {...ofChild} />
  </>
)
