import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({ [JOURNALING_STACK.BELLY_SCREEN]: () => import("./MyBellyScreen") })

registerTool("user-belly-images", () => import("./bellyTool"))
