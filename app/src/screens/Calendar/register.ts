import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.CHILD_CALENDAR]: () => import("./child/ChildCalendarScreen"),
  [JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN]: () => import("./child/AddChildCareEntryScreen"),
  [JOURNALING_STACK.PREGNANCY_CALENDAR]: () => import("./pregnancy/PregnancyCalendarScreen"),
  [JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN]: () =>
    import("./pregnancy/AddPregnancySymptomScreen"),
})

registerTool("child-calendar", () => import("./widgets/childCalendarTool"))
registerTool("user-calendar", () => import("./widgets/pregnancyCalendarTool"))
