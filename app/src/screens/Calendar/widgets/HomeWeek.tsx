/*
 * Renders a titled row of the days around today, for the given child or else for the pregnancy.
 * Each case is its own component because each calls a different data hook. Only the marks are used
 * from that data, and a press on a day opens the full calendar with it instead of selecting it
 * here.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import { ChildCalendarDayItem } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"

import { goToChildCalendarScreen, goToPregnancyCalendarScreen } from "../openCalendar"
import { PregnancyCalendarDayItem } from "../pregnancy/PregnancyCalendarDayItem"
import { CalendarWeek } from "./CalendarWeek"
import { useChildWeek, usePregnancyWeek } from "./weekData"

const Section = ({ children }: { children: ReactNode }) => {
  const { t } = useTranslation()
  return (
    <Stack gap={8}>
      <Text font="bodySm" color="secondary">
        {t("HOME.HEADER.FAMILY_CARDS.SECTIONS.CALENDAR")}
      </Text>
      {children}
    </Stack>
  )
}

/**
 * No selectedDay is passed, so no day in the row is drawn as selected.
 */
const ChildWeek = ({ child }: { child: Kid }) => (
  <CalendarWeek
    DayItem={ChildCalendarDayItem}
    marks={useChildWeek(child).marks}
    onDayPress={day => goToChildCalendarScreen(child.id, day)}
  />
)

/**
 * The navigation function is passed directly, so the pressed day becomes its first argument.
 */
const PregnancyWeek = () => (
  <CalendarWeek
    DayItem={PregnancyCalendarDayItem}
    marks={usePregnancyWeek().marks}
    onDayPress={goToPregnancyCalendarScreen}
  />
)

/** The home's row of days around today, for a child or the pregnancy. */
const HomeWeek = ({ child }: { child?: Kid }) => (
  <Section>{child ? <ChildWeek child={child} /> : <PregnancyWeek />}</Section>
)

export default HomeWeek
