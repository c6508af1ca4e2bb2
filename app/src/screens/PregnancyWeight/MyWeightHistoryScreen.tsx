/*
 * Shows the whole weight history of a pregnancy: the recorded weights go through getHistoryData,
 * which groups them by day with the latest first, and WeightRecap draws each entry.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { HistoryList } from "@/trackers/home/HistoryList"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { usePregnancyWeights } from "./usePregnancyWeights"
import { WeightRecap } from "./WeightRecap"
import { getHistoryData } from "./weightHistory"

/** All weights of the pregnancy. */
const MyWeightHistoryScreen = () => {
  const { t } = useTranslation()
  const isImperial = useIsImperial("kg")
  const { reading, weights, pregnancyStart } = usePregnancyWeights()
  // The unit is a dependency because the entries hold delta labels that are already formatted for
  // it.
  const days = useMemo(
    () => getHistoryData({ data: weights, pregnancyStart, isImperial }),
    [weights, pregnancyStart, isImperial],
  )
  return (
    <HistoryList
      title={t("JOURNALING.KID_GROWTH.HISTORY.TITLE")}
      days={days}
      list={reading}
      getKey={({ id }) => id}
      renderItem={item => <WeightRecap item={item} />}
    />
  )
}

export default MyWeightHistoryScreen
