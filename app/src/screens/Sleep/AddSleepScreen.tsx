import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddSleepScreenUI } from "./AddSleepScreenUI"

export default createAddScreen("sleep", JOURNALING_STACK.SLEEP_SCREEN, AddSleepScreenUI)
