import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({ [JOURNALING_STACK.BELLY_SCREEN]: () => import("./MyBellyScreen") })
