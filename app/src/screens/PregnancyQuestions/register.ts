/*
 * Registers the questions' screen and the expert's page, each imported when its function is
 * called, and types the parameters of the former.
 */
import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.FAQ_PREGNANCY]: { search: string; questionId: string | number }
  }
}

registerScreens({
  [JOURNALING_STACK.FAQ_PREGNANCY]: () => import("./FaqPregnancyScreen"),
  [HOME_STACK.EXPERT_INFO]: () => import("./ExpertInfoScreen"),
})
