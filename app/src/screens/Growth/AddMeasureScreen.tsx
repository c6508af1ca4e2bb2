/*
 * Builds the screen for adding a growth measure by joining its route, tool and form.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddMeasureScreenUI } from "./AddMeasureScreenUI"
import { GROWTH_TOOL } from "./register"

export default createAddScreen(JOURNALING_STACK.ADD_MEASURE_SCREEN, GROWTH_TOOL, AddMeasureScreenUI)
