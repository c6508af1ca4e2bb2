/*
 * Shows the week calendar and the weekly statistics graph with made-up data. The data is built
 * once, when the module loads, and counted back from the current day, so it falls in recent weeks
 * whenever the app is started. The component adds two pieces of state: the selected child and a
 * line of text that describes the last pressed tile.
 */
import { useState } from "react"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { addUnit, getDayText, localDate } from "@/domain/dates"
import { GENDER, type Kid } from "@/domain/user"
import { WeekStatGraph } from "@/trackers/charts/WeeklyStatistics/WeekStatGraph"
import type { WeekCalendarData } from "@/trackers/home/WeekCalendar/Calendar"
import { WeekCalendar as Calendar } from "@/trackers/home/WeekCalendar/WeekCalendar"
import { Section } from "../Section"

const { lilac, mandarin, sea } = colorTokens.accent
/**
 * Gives the day text of so many days ago; 0 is today. It makes the keys of ENTRIES and the
 * birthdays, so the children stay 200 and 8 days old at each start.
 */
const dayBefore = (days: number) => getDayText(addUnit(Date.now(), -days, "days"))

const CHILDREN: Kid[] = [
  { id: 1, firstName: "Alma", sex: GENDER.F, birthDay: dayBefore(200) },
  { id: 2, firstName: "Maximilian-Alexander", sex: GENDER.M, birthDay: dayBefore(8) },
]

/**
 * The three shapes use fractions from 0 to 1. UPPER and LOWER mirror each other, so two entries
 * can share one slot.
 */
const FULL = { topPercentage: 0, bottomPercentage: 0 }
const UPPER = { topPercentage: 0, bottomPercentage: 0.5 }
const LOWER = { topPercentage: 0.5, bottomPercentage: 0 }

/**
 * Maps a day text to numbered slots, and a slot to its list of entries. Yesterday (days = 1) has
 * entries in slots 3, 4, 9, 15 and 20; the entry with dataId 1 runs over slots 3 and 4. The same
 * dataIds return on each day, so an id alone does not tell the day.
 */
const ENTRIES: WeekCalendarData = Object.fromEntries(
  Array.from({ length: 7 }, (_, days) => [
    dayBefore(days),
    {
      [2 + days]: [{ dataId: 1, ...LOWER, color: lilac.primary }],
      [3 + days]: [{ dataId: 1, ...FULL, color: lilac.primary }],
      9: [{ dataId: 2, ...UPPER, colors: [mandarin.secondary, sea.primary] }],
      [14 + (days % 3)]: [
        { dataId: 3, ...UPPER, color: mandarin.primary },
        { dataId: 4, ...LOWER, color: sea.secondary, hasComment: true },
      ],
      20: [{ dataId: 5, ...FULL, hasComment: true }],
    },
  ]),
)

const LEGEND = [
  { label: "Breast", color: lilac.primary },
  { label: "Both", colors: [mandarin.secondary, sea.primary] as const },
  { label: "Comment", icon: "info" as const },
]

const HOURS = [12.5, 14, 13.25, 15.1, 11, 14.5, 13]

/**
 * Builds this week and the two before it. With Sunday as day 0, (day + 6) % 7 is the number of
 * days since Monday: 0 on Monday, 2 on Wednesday, 6 on Sunday.
 */
const WEEKS = [0, 1, 2].map(weeksAgo => {
  const monday = localDate()
    .subtract((localDate().day() + 6) % 7, "days")
    .subtract(weeksAgo, "weeks")
  const days = Array.from({ length: 7 }, (_, day) => getDayText(monday.add(day, "days")))
  // Drops the days after today, so on a Wednesday the current week has three points, while
  // weekRange still spans seven days. The comparison is between strings and needs day texts that
  // sort in date order.
  const pastDays = days.filter(day => day <= getDayText())
  // Spreads the values over 0 to 5 by the remainder of 6. For the current week, series(3) gives 3,
  // 0, 3, 0 and series(1) gives 1, 4, 1, 4.
  const series = (first: number) =>
    pastDays.map((date, day) => ({ date, value: (first + day * 3 + weeksAgo) % 6 }))
  // Last week's hours are divided by 20, which puts them all below one: 12.5 becomes 0.625 hours,
  // or 37.5 minutes with the fallback base of 60.
  return {
    weekRange: { start: days[0], end: days[6] },
    graphBarConfig: [
      { data: series(3), color: lilac.primary },
      { data: series(1), color: sea.primary },
    ],
    graphLineConfig: {
      data: pastDays.map((date, day) => ({ date, value: HOURS[day] / (weeksAgo === 1 ? 20 : 1) })),
      color: mandarin.primary,
      unitLabel: "Hours",
      fallbackUnit: { label: "Minutes", base: 60 },
      placeholderRange: { min: 0, max: 15 },
      forceStartAtZero: true,
    },
  }
})

/**
 * The colours repeat those of the bars and the line in WEEKS and must be changed along with them.
 */
const CAPTIONS = [
  {
    type: "bar" as const,
    label: "Number of:",
    info: [
      { unit: "Sessions", color: lilac.primary },
      { unit: "Bottles", color: sea.primary },
    ],
  },
  { type: "line" as const, label: "Time of:", info: [{ unit: "Sleep", color: mandarin.primary }] },
]

export const WeekCalendar = () => {
  // Selecting a child changes this state but not ENTRIES, so both children show the same tiles.
  const [child, setChild] = useState(CHILDREN[0])
  // A tile without an entry is reported as "none", with its time.
  const [pressed, setPressed] = useState("Press a tile")
  return (
    <>
      <Section title="Week calendar">
        <Calendar
          data={ENTRIES}
          selectedChild={child}
          childList={CHILDREN}
          onSelectedKidChange={setChild}
          bottomSheetTitle="You want to track feedings for..."
          bottomSheetCtaLabel="View tracking"
          legend={LEGEND}
          onTilePress={(time, entry) =>
            setPressed(`${localDate(time).format("DD/MM HH:mm")}, entry ${entry?.dataId ?? "none"}`)
          }
        />
        <Text>{pressed}</Text>
      </Section>
      <Section title="Weekly statistics">
        <Stack bleed={16}>
          <WeekStatGraph data={WEEKS} captions={CAPTIONS} startAnimation />
        </Stack>
      </Section>
    </>
  )
}
