/*
 * Runs the month calendar list over about five years of generated marks. Selecting a day updates
 * the state, which yields a new day renderer and so redraws the selection. The list also reports
 * which months were viewed, and the text above shows the selected day with the oldest month seen.
 */
import { useCallback, useState } from "react"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { addDays, addMonths, getMonthFromDay } from "@/domain/calendarDays"
import { getDayText } from "@/domain/dates"
import { CalendarList } from "@/trackers/home/MonthCalendar/CalendarList"
import type { RenderDayItem } from "@/trackers/home/MonthCalendar/CalendarMonthItem"
import {
  ChildCalendarDayItem,
  type ChildCalendarDayItemProps,
} from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"
import { Section } from "../Section"

type DayMarks = Partial<ChildCalendarDayItemProps>

/**
 * Each day takes a slice of this list. Day offset 7 starts at 2 and takes 3: Target, Star, List.
 * Offset 14 starts at 4 and asks for 2, but the list ends, so it gets List alone. Multiples of 4
 * get none.
 */
const PICTOGRAMS: PictogramName[] = ["Calendar", "Shampoo", "Target", "Star", "List"]
const TODAY = getDayText()
const THIS_MONTH = getMonthFromDay(TODAY)
/**
 * Seven equal cells share the window width less 44: at 390 each is about 49.4 wide.
 */
const DAY_WIDTH = (DEVICE_CONSTANTS.WINDOW_WIDTH - 32 - 6 * 2) / 7

/** Five years in which every day has something. */
const MARKS: Record<string, DayMarks> = Object.fromEntries(
  Array.from({ length: 5 * 366 }, (_, daysAgo) => [
    addDays(TODAY, 40 - daysAgo),
    {
      pictograms: PICTOGRAMS.slice(daysAgo % 5, (daysAgo % 5) + (daysAgo % 4)),
      hasKeyMoment: daysAgo % 11 === 0,
      ...(daysAgo % 30 === 3 && { ageLabel: { value: 3, unit: " mo" } }),
      ...(daysAgo % 17 === 2 && {
        periods: [{ label: "Check-up", position: daysAgo % 2, duration: 1 }],
      }),
    },
  ]),
)

export const MonthCalendar = () => {
  const [selected, setSelected] = useState(TODAY)
  const { oldestMonth, onViewableItemsChanged } = CalendarList.useSeenMonths()
  // Changes only with the selected day, so other renders hand the memoised list the same function.
  // The explicit props come after the spreads and win over the same names in item or flags.
  const renderDayItem: RenderDayItem<DayMarks> = useCallback(
    ({ day, item }, flags) => (
      <ChildCalendarDayItem.Memo
        {...item}
        {...flags}
        day={day}
        width={DAY_WIDTH}
        selected={day === selected}
        onDayPress={setSelected}
      />
    ),
    [selected],
  )
  return (
    <Section title="Month calendar">
      <Text>{`${selected}, looked back to ${oldestMonth}`}</Text>
      <Stack height={560}>
        <CalendarList.Memo
          testID="monthCalendar"
          minMonth={addMonths(THIS_MONTH, -58)}
          maxMonth={addMonths(THIS_MONTH, 1)}
          data={MARKS}
          renderDayItem={renderDayItem}
          onViewableItemsChanged={onViewableItemsChanged}
        />
      </Stack>
    </Section>
  )
}
