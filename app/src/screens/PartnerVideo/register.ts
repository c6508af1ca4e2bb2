import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({ [COMMON_SCREEN_STACK.VIDEO_PLAYER_SCREEN]: () => import("./VideoPlayerScreen") })
