/*
 * Splits a child's calendar into months above and the detail of the selected day below. Both
 * halves share one split and one selected day; a press on a day in the months changes the day,
 * opens the lower page halfway and logs the visit.
 */
import { useCallback } from "react"
import { useWindowDimensions } from "react-native"

import { logSelectChildCalendarDayDetail } from "@/analytics/trackerEvents"
import { differenceInDays } from "@/domain/calendarDays"
import { createChildScreen, type ScreenChild } from "@/trackers/child/createChildScreen"
import { CHILD_CALENDAR_TOOL } from "../register"
import { SplitPage } from "../split/SplitPage"
import { useSplit } from "../split/useSplit"
import { useSelectedDay } from "../useSelectedDay"
import { ChildDayDetail } from "./ChildDayDetail"
import { ChildMonths } from "./ChildMonths"

const ChildCalendar = ({ child, selectChild }: ScreenChild) => {
  const split = useSplit(useWindowDimensions().height)
  const [day, setDay] = useSelectedDay(split)
  const { openTo } = split
  const { birthDay } = child

  // Kept stable because `ChildMonths` is memoized, and a new function on each render would defeat
  // that.
  const openDay = useCallback(
    (pressed: string) => {
      setDay(pressed)
      openTo("50%")
      const daysSinceChildBirth = differenceInDays(birthDay, pressed)
      void logSelectChildCalendarDayDetail({ from: "tool", daysSinceChildBirth })
    },
    [setDay, openTo, birthDay],
  )

  // Keying the detail by day remounts it, so a tab chosen on one day isn't carried over to the
  // next.
  return (
    <SplitPage
      split={split}
      top={
        <ChildMonths
          split={split}
          child={child}
          onSelectChild={selectChild}
          selectedDay={day}
          onDayPress={openDay}
        />
      }
      bottom={<ChildDayDetail key={day} split={split} child={child} day={day} />}
    />
  )
}

export default createChildScreen(CHILD_CALENDAR_TOOL, ChildCalendar, { isOneForAll: true })
