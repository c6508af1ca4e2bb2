import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { DayGroup } from "./entryDays"
import { HistorySectionDivider, MAX_DISPLAYED_HISTORY_ITEMS } from "./HistorySectionDivider"
import { SectionTitle } from "./SectionTitle"
import type { TrackerTexts } from "./trackerTexts"

interface HistorySectionProps<Item> {
  texts: TrackerTexts
  childName: string
  /** Newest first. */
  days: readonly DayGroup<Item>[]
  /** The card of an entry, with a key. */
  renderItem: (item: Item) => ReactNode
  onSeeAll: () => void
  onAdd: () => void
}

/** The latest days of a tracker, or an invitation to begin. */
export const HistorySection = <Item,>({
  texts,
  childName,
  days,
  renderItem,
  onSeeAll,
  onAdd,
}: HistorySectionProps<Item>) => {
  const { t } = useTranslation("translation", { keyPrefix: texts })
  if (!days.length) {
    return (
      <Stack gap={16}>
        <Text align="center">{t("EMPTY.MESSAGE", { name: childName })}</Text>
        <Button size="lg" label={t("EMPTY.CTA")} onPress={onAdd} />
      </Stack>
    )
  }
  return (
    <Stack gap={16}>
      <SectionTitle>{t("HISTORY.TITLE")}</SectionTitle>
      {days.slice(0, MAX_DISPLAYED_HISTORY_ITEMS).map(({ date, data }) => (
        <Stack key={date} gap={8}>
          <HistorySectionDivider date={date} />
          {data.map(renderItem)}
        </Stack>
      ))}
      <Button variant="subtle" label={t("HISTORY.CTA")} onPress={onSeeAll} />
    </Stack>
  )
}
