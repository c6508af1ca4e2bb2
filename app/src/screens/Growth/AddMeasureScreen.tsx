import { JOURNALING_STACK } from "@/navigation/routes"
import { MODAL_ORIGIN } from "@/trackers/child/NoChildModal"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddMeasureScreenUI } from "./AddMeasureScreenUI"

export default createAddScreen(
  MODAL_ORIGIN.GROWTH,
  JOURNALING_STACK.KID_GROWTH_SCREEN,
  AddMeasureScreenUI,
)
