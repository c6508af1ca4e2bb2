import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddDiaperScreenUI } from "./AddDiaperScreenUI"

export default createAddScreen("diaper", JOURNALING_STACK.DIAPER_SCREEN, AddDiaperScreenUI)
