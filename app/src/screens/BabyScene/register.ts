import { HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({ [HOME_STACK.BABY_SCENE_SCREEN]: () => import("./BabySceneScreen") })
