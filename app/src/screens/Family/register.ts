import { SETTINGS_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { AcceptSuccessParams } from "./AcceptShareAccountSuccessScreen"
import type { FamilyAccountAllowScreenParams } from "./leaveRedirection"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN]: { origin: "onboarding" }
    [SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN]: FamilyAccountAllowScreenParams
    [SETTINGS_STACK.FAMILY_ACCOUNT_ACCEPT_SUCCESS_SCREEN]: AcceptSuccessParams
  }
}

registerScreens({
  [SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN]: () => import("./FamilyAccountScreen"),
  [SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN]: () => import("./FamilyAccountAllowScreen"),
  [SETTINGS_STACK.FAMILY_ACCOUNT_ACCEPT_SUCCESS_SCREEN]: () =>
    import("./AcceptShareAccountSuccessScreen"),
})
