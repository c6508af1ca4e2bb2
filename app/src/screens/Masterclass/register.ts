import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({ [COMMON_SCREEN_STACK.MASTERCLASS_SCREEN]: () => import("./MasterClassScreen") })
