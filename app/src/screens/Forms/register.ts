/*
 * Adds two questionnaire routes to the app's typed route parameters and registers a loader for
 * each screen, which imports the screen's module only when called.
 */
import { COMMON_SCREEN_STACK, THERAPY_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { FormRunnerScreenParams } from "./FormRunnerScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [THERAPY_STACK.FORM_RUNNER_SCREEN]: FormRunnerScreenParams
    [COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER]: { slug: string }
  }
}

registerScreens({
  [THERAPY_STACK.FORM_RUNNER_SCREEN]: () => import("./FormRunnerScreen"),
  [COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER]: () => import("./DeepLinkFormRunner"),
})
