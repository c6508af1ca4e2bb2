import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { ChildCalendarDayItem } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"

import { CardSection } from "../../Home/CardSection"
import { goToChildCalendarScreen, goToPregnancyCalendarScreen } from "../openCalendar"
import { PregnancyCalendarDayItem } from "../pregnancy/PregnancyCalendarDayItem"
import { CalendarWeek } from "./CalendarWeek"
import { useChildWeek, usePregnancyWeek } from "./weekData"

const ChildWeek = ({ child }: { child: Kid }) => (
  <CalendarWeek
    DayItem={ChildCalendarDayItem}
    marks={useChildWeek(child).marks}
    onDayPress={day => goToChildCalendarScreen(child.id, day)}
  />
)

const PregnancyWeek = () => (
  <CalendarWeek
    DayItem={PregnancyCalendarDayItem}
    marks={usePregnancyWeek().marks}
    onDayPress={goToPregnancyCalendarScreen}
  />
)

/** On the home: the days around today, of a child or of the pregnancy. */
const HomeWeek = ({ child }: { child?: Kid }) => {
  const { t } = useTranslation()
  return (
    <CardSection label={t("HOME.HEADER.FAMILY_CARDS.SECTIONS.CALENDAR")}>
      {child ? <ChildWeek child={child} /> : <PregnancyWeek />}
    </CardSection>
  )
}

export default HomeWeek
