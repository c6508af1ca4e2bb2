/*
 * Lists a child's whole history for the kind of measure named in the route, or weight when the
 * route names none. It fetches the list itself and passes it on twice: as days to draw, and as the
 * reading it came from.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen } from "@/trackers/child/createChildScreen"
import { HistoryList } from "@/trackers/home/HistoryList"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { GrowthRecap } from "./GrowthRecap"
import { getHistoryData } from "./growthHistory"
import { GROWTH_KINDS } from "./growthKinds"
import { GROWTH_TOOL } from "./register"

/** All measures of one kind. */
export default createChildScreen(GROWTH_TOOL, ({ child }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.KID_GROWTH" })
  const { displayedChart: chart = "weight" } = useScreenParams(
    JOURNALING_STACK.KID_GROWTH_HISTORY_SCREEN,
  )
  // `useList` is a hook picked by kind, so the kind should stay the same while the screen is
  // mounted.
  const { text, unit, useList } = GROWTH_KINDS[chart]
  const isImperial = useIsImperial(unit)
  const list = useList(child.id)
  // The fallback for missing data is made inside the callback, because a new empty array among the
  // dependencies would defeat the memo.
  const days = useMemo(
    () => getHistoryData(list.data ?? [], chart, isImperial),
    [list.data, chart, isImperial],
  )
  return (
    <HistoryList
      title={t("HISTORY.TITLE")}
      days={days}
      list={list}
      emptyText={t(`NO_${text}`, { name: child.firstName })}
      getKey={({ id }) => id}
      renderItem={item => <GrowthRecap child={child} chart={chart} item={item} />}
    />
  )
})
