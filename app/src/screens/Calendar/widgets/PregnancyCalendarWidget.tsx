/*
 * Connects the shared calendar card to the pregnancy: its week of data, its symptom items, its
 * navigation and its logging. The icon button opens a sheet to add an event, which is rendered
 * beside the card and driven by local state. Opening the calendar from the card passes no day,
 * while editing passes the selected one.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logSelectPregnancyCalendarDayDetail } from "@/analytics/trackerEvents"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

import { AddEventBottomSheet } from "../AddEventBottomSheet"
import { SYMPTOM_ITEMS } from "../items/itemKinds"
import { goToPregnancyCalendarScreen } from "../openCalendar"
import { PregnancyCalendarDayItem } from "../pregnancy/PregnancyCalendarDayItem"
import { getPregnancyDays } from "../pregnancy/pregnancyDays"
import { CalendarWidget } from "./CalendarWidget"
import { usePregnancyWeek } from "./weekData"

/** The card of the pregnancy's calendar. It can be dismissed while it isn't used. */
export const PregnancyCalendarWidget = ({ onDismiss }: { onDismiss?: () => void }) => {
  const { t } = useTranslation()
  // Both dates serve only the log, where they turn the pressed day into a number of days. When
  // getPregnancyDays has no number for a day, null is logged.
  const { start, expectedEnd } = useSelectCurrentPregnancy()
  // The sheet gets no childId, unlike the one on a child's card.
  const [isAdding, setIsAdding] = useState(false)

  return (
    <>
      <CalendarWidget
        {...usePregnancyWeek()}
        kind={SYMPTOM_ITEMS}
        DayItem={PregnancyCalendarDayItem}
        testID="pregnancyCalendar"
        iconButton={{
          name: "add",
          "aria-label": t("PREGNANCY_CALENDAR.ADD_EVENT.TITLE"),
          onPress: () => setIsAdding(true),
        }}
        onDismiss={onDismiss}
        onOpen={() => goToPregnancyCalendarScreen()}
        onEdit={date => openTool(JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN, { date })}
        onDaySelected={day =>
          void logSelectPregnancyCalendarDayDetail({
            from: "widget",
            daysSincePregnancyStart: getPregnancyDays({ day, start, expectedEnd }) ?? null,
          })
        }
      />
      <AddEventBottomSheet isVisible={isAdding} onClose={() => setIsAdding(false)} />
    </>
  )
}
