import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [COMMON_SCREEN_STACK.PROFILE_SCREEN]: () => import("./ProfileScreen"),
  [COMMON_SCREEN_STACK.ADD_KID_SCREEN]: () => import("./AddKidScreen"),
  [COMMON_SCREEN_STACK.KID_DETAIL_SCREEN]: () => import("./KidDetailScreen"),
})
