import { useTranslation } from "react-i18next"

import { addDays } from "@/domain/calendarDays"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { ChildCalendarDayItem } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"

import type { DayMarks } from "../Calendar/marks/dayMarks"
import { CalendarWeek } from "../Calendar/widgets/CalendarWeek"
import { CardSection } from "./CardSection"
import { ToolSuggestionList } from "./ToolSuggestionList"

/** A star today, and something planned for the days to come. */
export const getPlaceholderData = (today: string): DayMarks => ({
  [today]: { pictograms: ["Star"] },
  [addDays(today, 3)]: {
    pictograms: ["Calendar"],
    periods: [{ label: "", duration: 5, position: 0 }],
  },
})

/** An example of what a child's card holds. Nothing of it can be pressed. */
export const FutureDays = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "HOME.HEADER.FAMILY_CARDS.FUTURE_CHILD.SECTIONS",
  })
  return (
    <>
      <CardSection label={t("TOOLS")} grow justify="center">
        <ToolSuggestionList />
      </CardSection>
      <CardSection label={t("CALENDAR")}>
        <CalendarWeek
          DayItem={ChildCalendarDayItem}
          marks={getPlaceholderData(useRefreshEveryDay())}
          isPlaceholder
        />
      </CardSection>
    </>
  )
}
