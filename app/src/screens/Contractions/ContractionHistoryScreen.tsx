/*
 * Loads the contraction sessions, groups them by day and hands both the groups and the load result
 * to the shared history list, which draws one card per session.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { groupByDay } from "@/trackers/home/entryDays"
import { HistoryList } from "@/trackers/home/HistoryList"

import { HistoryCard } from "./HistoryCard"
import { useContractionSessions } from "./useContractionSessions"

const ContractionHistoryScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION" })
  const list = useContractionSessions()
  // Grouping runs again only when the list itself is replaced, not on every render.
  const days = useMemo(() => groupByDay(list.data), [list.data])
  return (
    <HistoryList
      title={t("HISTORY.TITLE")}
      days={days}
      list={list}
      emptyText={t("EMPTY_MESSAGE")}
      getKey={({ id }) => id}
      renderItem={session => <HistoryCard session={session} />}
    />
  )
}

export default ContractionHistoryScreen
