import { COMMON_SCREEN_STACK, THERAPY_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [THERAPY_STACK.FORM_RUNNER_SCREEN]: () => import("./FormRunnerScreen"),
  [COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER]: () => import("./DeepLinkFormRunner"),
})
