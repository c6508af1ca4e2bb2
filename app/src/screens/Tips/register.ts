import { COMMON_SCREEN_STACK, HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [COMMON_SCREEN_STACK.TIP_REDIRECTION_SCREEN]: () => import("./DailyTipRedirectionScreen"),
  [COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN]: () => import("./DailyTipDetail"),
  [COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN]: () => import("./DailyTipsHistory"),
  [HOME_STACK.WEEKLY_TIP_REDIRECTION_SCREEN]: () => import("./WeeklyTipRedirectionScreen"),
  [HOME_STACK.WEEKLY_ACTIVITIES_HISTORY_SCREEN]: () => import("./WeeklyActivitiesHistoryScreen"),
  [HOME_STACK.WEEKLY_ACTIVITIES_SCREEN]: () => import("./WeeklyActivityScreen"),
})
