import { useMemo } from "react"

import { createTool } from "../../Tools/createTool"
import { ChildCalendarWidget } from "./ChildCalendarWidget"
import { getTrackedDays } from "./trackedDays"

export default createTool({
  useData: ({ child, lists }) => {
    const trackedDays = useMemo(() => getTrackedDays(lists), [lists])
    // Every child has a calendar.
    return child && trackedDays
  },
  Card: ChildCalendarWidget,
})
