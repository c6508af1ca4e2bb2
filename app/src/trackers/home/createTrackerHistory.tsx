/*
 * Builds a tracker's history screen: it reads the child's entries, has them turned into days and
 * hands both to the list, with the tracker's own card for each item.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { createChildScreen } from "../child/createChildScreen"
import type { Tracker, TrackerEntry } from "../tracker"
import { getHistoryData } from "./entryDays"
import { HistoryList } from "./HistoryList"

export const createTrackerHistory = <Entry extends TrackerEntry>(tracker: Tracker<Entry>) =>
  createChildScreen(tracker.tool, ({ child }) => {
    const { t } = useTranslation("translation", { keyPrefix: tracker.texts })
    const list = tracker.useList(child)
    // The tracker is fixed when the screen is created, so only new list data calls for the days to
    // be worked out again.
    const days = useMemo(() => getHistoryData(list.data, tracker), [list.data])
    return (
      <HistoryList
        title={t("HISTORY.TITLE")}
        days={days}
        list={list}
        emptyText={t("EMPTY.MESSAGE", { name: child.firstName })}
        getKey={({ measure }) => measure.id}
        renderItem={item => <tracker.HistoryCard {...item} onPress={tracker.openEntry} />}
      />
    )
  })
