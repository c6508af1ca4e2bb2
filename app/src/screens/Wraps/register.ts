/*
 * Registers the wraps' redirection screen with its route parameters; its module is imported when
 * the loader is called.
 */
import { HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [HOME_STACK.WRAPS_REDIRECTION_SCREEN]: { type: string }
  }
}

registerScreens({
  [HOME_STACK.WRAPS_REDIRECTION_SCREEN]: () => import("./WrapsRedirectionScreen"),
})
