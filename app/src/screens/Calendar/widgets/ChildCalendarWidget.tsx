/*
 * Fills the calendar card with the data of a child, or with empty data when there is none. Both
 * cases go through one inner component, which sets what they share: the kind of items, the day
 * component, the navigation and the logging. With a child, the week's data and the names of the
 * tracked tools are added, and the icon button opens a sheet to add an event. Without one, the
 * icon button is a cross and the caller's onDismiss is passed on.
 */
import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"

import { logSelectChildCalendarDayDetail } from "@/analytics/trackerEvents"
import type { IconButtonProps } from "@/design/IconButton"
import { differenceInDays } from "@/domain/calendarDays"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { ChildCalendarDayItem } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"
import { openTool } from "@/trackers/openTool"

import { useWithChild } from "../../Tools/useWithChild"
import { AddEventBottomSheet } from "../AddEventBottomSheet"
import { CARE_ITEMS } from "../items/itemKinds"
import { goToChildCalendarScreen } from "../openCalendar"
import { CHILD_CALENDAR_TOOL } from "../register"
import { CalendarWidget } from "./CalendarWidget"
import type { TrackedDays } from "./childCalendarTool"
import { type CalendarWeekData, useChildWeek } from "./weekData"

/**
 * A constant outside the components, so the example gets the same lists and marks on each render.
 */
const NOTHING: CalendarWeekData = { items: [], appointments: [], marks: {} }

interface WidgetProps extends CalendarWeekData {
  /**
   * Missing in the example, where a pressed day is logged with null in place of the days since
   * birth.
   */
  child?: Kid
  iconButton: IconButtonProps
  onDismiss?: () => void
  getTracked?: (day: string) => string
  children?: ReactNode
}

const Widget = ({ child, children, ...widget }: WidgetProps) => {
  // withChild turns an action that needs a child into a handler. onOpen takes that handler as it
  // is, while onEdit must first receive the day, so it builds the handler at each press and calls
  // it at once. noChildAlert has to be rendered for this to work, and so stands beside the card.
  const { withChild, noChildAlert } = useWithChild(CHILD_CALENDAR_TOOL, child)
  return (
    <>
      <CalendarWidget
        {...widget}
        kind={CARE_ITEMS}
        DayItem={ChildCalendarDayItem}
        testID="childCalendar"
        onOpen={withChild(({ id }) => goToChildCalendarScreen(id))}
        onEdit={day =>
          withChild(({ id }) =>
            openTool(JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN, { day, childId: id }),
          )()
        }
        onDaySelected={day =>
          void logSelectChildCalendarDayDetail({
            from: "widget",
            daysSinceChildBirth: child ? differenceInDays(child.birthDay, day) : null,
          })
        }
      />
      {children}
      {noChildAlert}
    </>
  )
}

/**
 * The child is required here, unlike in WidgetProps. useChildWeek can't do without one and a hook
 * can't be called conditionally, so the example is a separate branch that never mounts this
 * component.
 */
interface WidgetOfChildProps {
  child: Kid
  trackedDays?: TrackedDays
}

/**
 * getTracked joins the translated names of the tools that have the day in their list. With two
 * such tools named Sleep and Growth it gives "Sleep, Growth"; with none it gives an empty text,
 * for which WidgetItems shows its own message.
 */
const WidgetOfChild = ({ child, trackedDays = [] }: WidgetOfChildProps) => {
  const { t } = useTranslation()
  const [isAdding, setIsAdding] = useState(false)
  const add = () => setIsAdding(true)
  return (
    <Widget
      {...useChildWeek(child)}
      child={child}
      getTracked={day =>
        trackedDays
          .filter(({ days }) => days.includes(day))
          .map(({ name }) => t(name))
          .join(", ")
      }
      iconButton={{ name: "add", "aria-label": t("CHILD_CALENDAR.ADD_EVENT.TITLE"), onPress: add }}
    >
      <AddEventBottomSheet
        childId={child.id}
        isVisible={isAdding}
        onClose={() => setIsAdding(false)}
      />
    </Widget>
  )
}

interface ChildCalendarWidgetProps {
  child?: Kid
  data?: TrackedDays
  /** Removes the example that is shown without a child. */
  onDismiss?: () => void
}

/** The card of a child's calendar. Without a child it shows an example. */
export const ChildCalendarWidget = ({ child, data, onDismiss }: ChildCalendarWidgetProps) =>
  child ? (
    <WidgetOfChild child={child} trackedDays={data} />
  ) : (
    <Widget {...NOTHING} iconButton={{ name: "close" }} onDismiss={onDismiss} />
  )
