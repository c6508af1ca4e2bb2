import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { useChildFeedList } from "@/api/childFeeding"
import type { Kid } from "@/domain/user"
import { useScreenParams } from "@/navigation/useScreenParams"
import { HistoryList } from "@/trackers/home/HistoryList"

import { useScreenChild } from "../shared/useScreenChild"
import { getHistoryData } from "./getHistoryData"
import { HistoryCard } from "./HistoryCard"
import { goToEditFeedMeasure } from "./navigation"

/** All feeds of a child. */
const ChildFeedHistoryScreen = () => {
  const { t } = useTranslation()
  const { selectedChild } = useScreenParams<{ selectedChild: Kid }>()
  const { child } = useScreenChild(selectedChild?.id)
  const list = useChildFeedList(child)
  const days = useMemo(() => getHistoryData(list.data), [list.data])
  return (
    <HistoryList
      title={t("JOURNALING.FEED.HISTORY.TITLE")}
      days={days}
      list={list}
      getKey={({ measure }) => measure.id}
      renderItem={({ measure, timeSinceLatestMeasure }) => (
        <HistoryCard
          measure={measure}
          timeSinceLatestMeasure={timeSinceLatestMeasure}
          onPress={goToEditFeedMeasure}
        />
      )}
    />
  )
}

export default ChildFeedHistoryScreen
