import { JOURNALING_STACK } from "@/navigation/routes"
import { createAddScreen } from "@/trackers/entry/createAddScreen"

import { AddMealScreenUI } from "./AddMealScreenUI"

export default createAddScreen("feed", JOURNALING_STACK.CHILD_FEED_SCREEN, AddMealScreenUI)
