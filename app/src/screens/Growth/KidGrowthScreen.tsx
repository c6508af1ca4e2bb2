/*
 * Puts the curve, a recommendation and the latest history of one child on a page, for the kind of
 * measure held in the route. Choosing another kind writes `initialTab` to the route, which renders
 * the screen again with another of its three lists. That one list feeds the curve, the history and
 * the adding of a measure, so they agree with each other.
 */
import { useNavigation } from "@react-navigation/native"
import { useTranslation } from "react-i18next"

import {
  useGetChildCranialList,
  useGetChildHeightList,
  useGetChildWeightList,
} from "@/api/childGrowth"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen } from "@/trackers/child/createChildScreen"
import {
  ContentRecommendationCard,
  ContentRecommendationType,
} from "@/trackers/home/ContentRecommendation/ContentRecommendationCard"
import { TrackerPage } from "@/trackers/home/TrackerPage"
import { ChildSelector } from "@/trackers/home/WeekCalendar/ChildSelector"

import { ChartSelector } from "./ChartSelector"
import { HistorySection } from "./HistorySection"
import { MeasureCurve } from "./MeasureCurve"
import { GROWTH_TOOL } from "./register"
import { useAddMeasure } from "./useAddMeasure"

/** A child's weight, height or head circumference over the years. */
export default createChildScreen(GROWTH_TOOL, ({ child, childList, selectChild }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  const navigation = useNavigation()
  // The route keeps the kind of measure when another child is chosen.
  const { initialTab: chart = "weight" } = useScreenParams(JOURNALING_STACK.KID_GROWTH_SCREEN)

  // The three hooks run on each render, whichever kind is shown: the kind changes while the screen
  // is mounted, and React needs the same hooks in the same order.
  const lists = {
    weight: useGetChildWeightList(child.id),
    height: useGetChildHeightList(child.id),
    cranial: useGetChildCranialList(child.id),
  }
  const list = lists[chart]
  const measures = list.data ?? []
  const { hasAccess, add, alert } = useAddMeasure({ child, chart, measures })
  // False while the data is still undefined, so the page keeps its own add button until the list
  // is known to be empty.
  const isEmpty = list.data?.length === 0

  // `key={chart}` gives the curve new state for each kind, so a point pressed among the weights
  // isn't taken for a height. The alert stands beside the page, not in its content.
  return (
    <>
      <TrackerPage
        title={t("NAVBAR")}
        extraButtons={
          <ChildSelector
            title={t("CHILD_SELECT.LABEL")}
            ctaLabel={t("CHILD_SELECT.CTA")}
            selectedChild={child}
            childList={childList}
            onPress={selectChild}
          />
        }
        top={
          <ChartSelector
            selectedChart={chart}
            onChartPress={initialTab => navigation.setParams({ initialTab })}
          />
        }
        reading={list}
        addButton={
          // An empty page has its own button.
          isEmpty && hasAccess
            ? undefined
            : {
                accessibilityLabel: t("ADD"),
                testID: "addGrowthButton",
                onPress: add,
                style: !hasAccess && { opacity: 0.5 },
              }
        }
      >
        <MeasureCurve key={chart} child={child} chart={chart} measures={measures} />
        <ContentRecommendationCard type={ContentRecommendationType.GROWTH} />
        <HistorySection {...{ child, chart, measures, hasAccess }} onAdd={add} />
      </TrackerPage>
      {alert}
    </>
  )
})
