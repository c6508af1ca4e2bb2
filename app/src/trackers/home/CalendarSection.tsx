/*
 * Shows a tracker's entries in a week calendar, and a pressed entry in a bottom sheet. The entries
 * pass through the tracker's `getMark` to become the calendar's data; a press on a filled tile
 * stores its mark, and a press on an empty one goes to `onAdd`. The sheet finds its entry again by
 * the mark's id at each render, so it follows changes in `entries`. Each change of week is kept in
 * `week` and its first day goes to `onDisplayEarlier`.
 */
import { type RefObject, useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import type { Tracker, TrackerEntry } from "../tracker"
import { type CalendarMark, getCalendarData } from "./calendarMarks"
import type { SectionProps } from "./createTrackerHome"
import { getHistoryData } from "./entryDays"
import type { LegendElement } from "./WeekCalendar/Legend"
import { WeekCalendar } from "./WeekCalendar/WeekCalendar"

/** Some of the entries before can be unfinished. */
const NEIGHBOURS = 5

interface CalendarSectionProps<Entry extends TrackerEntry> extends SectionProps<Entry> {
  tracker: Tracker<Entry>
  childList: readonly Kid[]
  onSelectChild: (child: Kid) => void
  /** Receives the hour of an empty tile, in ms since 1970. */
  onAdd: (time: number) => void
  /** Holds the seven days on show while another child takes the place of this one. */
  week: RefObject<string[] | undefined>
}

/** A tracker's week. Pressing an entry shows it; pressing an empty hour adds one. */
export const CalendarSection = <Entry extends TrackerEntry>({
  tracker,
  child,
  childList,
  onSelectChild,
  entries,
  onAdd,
  onDisplayEarlier,
  week,
}: CalendarSectionProps<Entry>) => {
  const { t } = useTranslation("translation", { keyPrefix: tracker.texts })
  const data = useMemo(() => getCalendarData(entries, tracker.getMark), [entries, tracker])
  const legend = [
    ...Object.entries(tracker.legend).map(
      ([name, color]): LegendElement => ({
        label: t(`LEGEND.${name}`),
        ...(typeof color === "string" ? { color } : { colors: color }),
      }),
    ),
    { label: t("LEGEND.COMMENT"), icon: "info" } as const,
  ]

  // The pressed mark, not the entry itself. Clearing it closes the sheet.
  const [mark, setMark] = useState<CalendarMark>()
  const close = () => setMark(undefined)
  // Also -1 once the entry has left `entries`, which leaves `shown` undefined and the sheet
  // closed. With index 7, the slice below holds entries 7 to 11.
  const index = mark ? entries.findIndex(({ id }) => id === mark.dataId) : -1
  // With those before, which tell how long ago that was.
  const [day] = index < 0 ? [] : getHistoryData(entries.slice(index, index + NEIGHBOURS), tracker)
  // The day's group can hold several of the sliced entries, so the pressed one is picked by its
  // id.
  const shown = day?.data.find(({ measure }) => measure.id === mark?.dataId)
  return (
    <>
      <WeekCalendar
        data={data}
        legend={legend}
        selectedChild={child}
        childList={childList}
        onSelectedKidChange={onSelectChild}
        tileBackground={tracker.tileBackground}
        bottomSheetTitle={t("BOTTOM_SHEET.TITLE")}
        bottomSheetCtaLabel={t("BOTTOM_SHEET.CTA")}
        initialWeek={week.current?.some(day => day >= child.birthDay) ? week.current : undefined}
        onDisplayedWeekChange={shown => {
          // Here `shown` is the list of days on display, not the sheet's entry. Writing to the ref
          // causes no render; the next mount reads it for `initialWeek`.
          week.current = shown
          onDisplayEarlier(localDate(shown[0]))
        }}
        onTilePress={(time, pressed) => (pressed ? setMark(pressed) : onAdd(time))}
      />
      <BottomSheet isVisible={!!shown} onClose={close}>
        {shown ? (
          <Stack gap={24} padding={16} paddingTop={0}>
            <tracker.HistoryCard {...shown} />
            <Button
              variant="subtle"
              label={t("BOTTOM_SHEET.CTA_MODIFY")}
              onPress={() => {
                // `shown` stays available to this handler after closing, as it belongs to the
                // render that created it.
                close()
                tracker.openEntry(shown.measure)
              }}
            />
          </Stack>
        ) : null}
      </BottomSheet>
    </>
  )
}
