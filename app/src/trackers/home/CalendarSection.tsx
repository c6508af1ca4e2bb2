import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"
import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { type DateValue, localDate } from "@/domain/dates"

import type { TrackerTexts } from "./trackerTexts"
import type { WeekCalendarEntry } from "./WeekCalendar/EntryBox"
import { WeekCalendar, type WeekCalendarProps } from "./WeekCalendar/WeekCalendar"

type CalendarSectionProps<Mark extends WeekCalendarEntry, Entry> = Omit<
  WeekCalendarProps<Mark>,
  "bottomSheetTitle" | "bottomSheetCtaLabel" | "onTilePress" | "onDisplayedWeekChange"
> & {
  texts: TrackerTexts
  /** The entry that a mark stands for; none once it has been deleted. */
  findEntry: (mark: Mark) => Entry | undefined
  renderCard: (entry: Entry) => ReactNode
  onEdit: (entry: Entry) => void
  /** Receives the hour of an empty tile, in ms since 1970. */
  onEmptyTilePress: (time: number) => void
  /** Asks the list to reach back to a day. */
  onDisplayEarlier: (date: DateValue) => void
}

/** A tracker's week; a press on an entry shows it, a press beside one adds another. */
export const CalendarSection = <Mark extends WeekCalendarEntry, Entry>({
  texts,
  findEntry,
  renderCard,
  onEdit,
  onEmptyTilePress,
  onDisplayEarlier,
  ...calendar
}: CalendarSectionProps<Mark, Entry>) => {
  const { t } = useTranslation("translation", { keyPrefix: `${texts}.BOTTOM_SHEET` })
  const [mark, setMark] = useState<Mark>()
  const entry = mark && findEntry(mark)
  const close = () => setMark(undefined)
  return (
    <>
      <WeekCalendar
        {...calendar}
        bottomSheetTitle={t("TITLE")}
        bottomSheetCtaLabel={t("CTA")}
        onDisplayedWeekChange={([firstDay]) => onDisplayEarlier(localDate(firstDay))}
        onTilePress={(time, pressed) => (pressed ? setMark(pressed) : onEmptyTilePress(time))}
      />
      <BottomSheet isVisible={!!entry} onClose={close}>
        {entry ? (
          <Stack gap={24} padding={16} paddingTop={0}>
            {renderCard(entry)}
            <Button
              variant="subtle"
              label={t("CTA_MODIFY")}
              onPress={() => {
                close()
                onEdit(entry)
              }}
            />
          </Stack>
        ) : null}
      </BottomSheet>
    </>
  )
}
