import { SETTINGS_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN]: () => import("./FamilyAccountScreen"),
  [SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN]: () => import("./FamilyAccountAllowScreen"),
  [SETTINGS_STACK.FAMILY_ACCOUNT_ACCEPT_SUCCESS_SCREEN]: () =>
    import("./AcceptShareAccountSuccessScreen"),
})
