import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logSelectPregnancyCalendarDayDetail } from "@/analytics/trackerEvents"
import type { IconButtonProps } from "@/design/IconButton"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { useDismissWidget } from "@/trackers/home/useDismissWidget"
import { openTool } from "@/trackers/openTool"

import { AddEventBottomSheet } from "../AddEventBottomSheet"
import { SYMPTOM_ITEMS } from "../items/itemKinds"
import { goToPregnancyCalendarScreen } from "../openCalendar"
import { PregnancyCalendarDayItem } from "../pregnancy/PregnancyCalendarDayItem"
import { getPregnancyDays } from "../pregnancy/pregnancyDays"
import { CalendarWidget } from "./CalendarWidget"
import { usePregnancyWeek } from "./weekData"

export const PREGNANCY_CALENDAR_TOOL = "user-calendar"

/** The pregnant user's calendar among the tools; one that isn't used can be sent away. */
export const PregnancyCalendarWidget = ({ canBeDismissed }: { canBeDismissed?: boolean }) => {
  const { t } = useTranslation()
  const { start, expectedEnd } = useSelectCurrentPregnancy()
  const dismiss = useDismissWidget({ widget: PREGNANCY_CALENDAR_TOOL })
  const [isAdding, setIsAdding] = useState(false)

  const iconButton: IconButtonProps = canBeDismissed
    ? {
        name: "close",
        variant: "subtle",
        testID: "dismiss-button",
        "aria-label": t("COMMON.CLOSE"),
        onPress: dismiss,
      }
    : {
        name: "add",
        "aria-label": t("PREGNANCY_CALENDAR.ADD_EVENT.TITLE"),
        onPress: () => setIsAdding(true),
      }

  return (
    <>
      <CalendarWidget
        {...usePregnancyWeek()}
        texts="PREGNANCY_CALENDAR"
        kind={SYMPTOM_ITEMS}
        DayItem={PregnancyCalendarDayItem}
        testID="pregnancyCalendar"
        iconButton={iconButton}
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
