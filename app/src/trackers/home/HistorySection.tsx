/*
 * Groups a tracker's entries by day and shows the latest ones, each opening its entry when
 * pressed, with a link to the full history screen. Without entries it shows a message and a button
 * instead.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { openTool } from "../openTool"
import type { Tracker, TrackerEntry } from "../tracker"
import type { SectionProps } from "./createTrackerHome"
import { getHistoryData } from "./entryDays"
import { LatestDays } from "./LatestDays"

interface HistorySectionProps<Entry extends TrackerEntry> extends SectionProps<Entry> {
  tracker: Tracker<Entry>
  /**
   * Called from the empty state only; once there are entries, this section offers no button to add
   * one.
   */
  onAdd: () => void
}

/** The latest days of a tracker, or an invitation to add the first entry. */
export const HistorySection = <Entry extends TrackerEntry>({
  tracker,
  child,
  entries,
  onAdd,
}: HistorySectionProps<Entry>) => {
  const { t } = useTranslation("translation", { keyPrefix: tracker.texts })
  // Groups all entries given; `LatestDays` then cuts the result down to the days it displays.
  const days = useMemo(() => getHistoryData(entries, tracker), [entries, tracker])
  if (!days.length) {
    return (
      <Stack gap={16}>
        <Text align="center">{t("EMPTY.MESSAGE", { name: child.firstName })}</Text>
        <Button size="lg" label={t("EMPTY.CTA")} onPress={onAdd} />
      </Stack>
    )
  }
  return (
    <LatestDays
      title={t("HISTORY.TITLE")}
      days={days}
      renderItem={item => (
        <tracker.HistoryCard key={item.measure.id} {...item} onPress={tracker.openEntry} />
      )}
      historyLabel={t("HISTORY.CTA")}
      openHistory={() => openTool(tracker.historyScreen, { selectedChild: child })}
    />
  )
}
