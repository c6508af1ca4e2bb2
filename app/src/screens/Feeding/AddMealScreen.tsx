/*
 * Builds the screen for adding a feed by joining its route, tool and UI.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddMealScreenUI } from "./AddMealScreenUI"
import { FEED_TOOL } from "./register"

export default createAddScreen(JOURNALING_STACK.ADD_MEAL_SCREEN, FEED_TOOL, AddMealScreenUI)
