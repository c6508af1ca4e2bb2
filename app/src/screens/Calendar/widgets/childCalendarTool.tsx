import { createTool } from "../../Tools/createTool"
import { ChildCalendarWidget } from "./ChildCalendarWidget"

export default createTool({
  // Every child has a calendar.
  useData: ({ child }) => child,
  Card: ChildCalendarWidget,
})
