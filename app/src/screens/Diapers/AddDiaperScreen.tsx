/*
 * Makes the add form into the screen of its route, bound to the diaper tool.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddDiaperScreenUI } from "./AddDiaperScreenUI"
import { DIAPER_TOOL } from "./register"

export default createAddScreen(JOURNALING_STACK.ADD_DIAPER_SCREEN, DIAPER_TOOL, AddDiaperScreenUI)
