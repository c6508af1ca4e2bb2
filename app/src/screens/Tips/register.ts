/*
 * Ties the tip screens to the navigation in two ways: it adds their parameters to the shared route
 * types, and it registers a loader for each screen. The registration runs when the module is
 * imported.
 */
import type { DocumentId } from "@/api/content/contentDetails"
import type { WeeklyTipDetail } from "@/api/content/contentFormatters"
import { COMMON_SCREEN_STACK, HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { DailyTipsHistoryParams } from "./DailyTipsHistory"
import type { DailyTipDetail } from "./tips"
import type { WeeklyActivitiesParams } from "./WeeklyActivitiesHistoryScreen"

/**
 * This merges into the existing interface and adds to it. The weekly redirection screen reads no
 * parameters and has no entry here.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN]: { tipId: DocumentId; tip: DailyTipDetail }
    [COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN]: DailyTipsHistoryParams
    [HOME_STACK.WEEKLY_ACTIVITIES_HISTORY_SCREEN]: WeeklyActivitiesParams
    [HOME_STACK.WEEKLY_ACTIVITIES_SCREEN]: { tipId: DocumentId; tip: WeeklyTipDetail }
  }
}

// Each dynamic import runs when its loader is called, so registering doesn't load the screens.
registerScreens({
  [COMMON_SCREEN_STACK.TIP_REDIRECTION_SCREEN]: () => import("./DailyTipRedirectionScreen"),
  [COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN]: () => import("./DailyTipDetail"),
  [COMMON_SCREEN_STACK.TIP_HISTORY_SCREEN]: () => import("./DailyTipsHistory"),
  [HOME_STACK.WEEKLY_TIP_REDIRECTION_SCREEN]: () => import("./WeeklyTipRedirectionScreen"),
  [HOME_STACK.WEEKLY_ACTIVITIES_HISTORY_SCREEN]: () => import("./WeeklyActivitiesHistoryScreen"),
  [HOME_STACK.WEEKLY_ACTIVITIES_SCREEN]: () => import("./WeeklyActivityScreen"),
})
