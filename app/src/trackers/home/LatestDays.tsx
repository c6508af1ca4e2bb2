import type { ReactElement } from "react"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"

import type { DayGroup } from "./entryDays"
import { HistorySectionDivider, MAX_DISPLAYED_HISTORY_ITEMS } from "./HistorySectionDivider"
import { SectionTitle } from "./SectionTitle"

interface LatestDaysProps<Item> {
  title: string
  /** Newest first. */
  days: readonly DayGroup<Item>[]
  /** Has to give each item a key. */
  renderItem: (item: Item) => ReactElement
  historyLabel: string
  openHistory: () => void
}

/** The latest days of a history, and a link to all of it. */
export const LatestDays = <Item,>({
  title,
  days,
  renderItem,
  historyLabel,
  openHistory,
}: LatestDaysProps<Item>) => (
  <Stack gap={16}>
    <SectionTitle>{title}</SectionTitle>
    {days.slice(0, MAX_DISPLAYED_HISTORY_ITEMS).map(({ date, data }) => (
      <Stack key={date} gap={8}>
        <HistorySectionDivider date={date} />
        {data.map(renderItem)}
      </Stack>
    ))}
    <Button variant="subtle" label={historyLabel} onPress={openHistory} />
  </Stack>
)
