/*
 * Builds the route's screen for adding a sleep around the form in AddSleepScreenUI.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddSleepScreenUI } from "./AddSleepScreenUI"
import { SLEEP_TOOL } from "./register"

export default createAddScreen(JOURNALING_STACK.ADD_SLEEP_SCREEN, SLEEP_TOOL, AddSleepScreenUI)
