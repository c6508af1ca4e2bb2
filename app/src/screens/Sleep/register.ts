/*
 * Makes the sleep tool known to the app: its screens, route parameters, home card, shortcut and
 * parts. Loading the module is enough, since both registrations run at its top level. Screens and
 * cards stand behind dynamic imports, so their code isn't loaded along with the registration.
 */
import type { ChildSleep } from "@/api/childSleep"
import { inTools } from "@/navigation/destinations"
import { late } from "@/navigation/late"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"
import { selectHasCurrentSleep } from "@/store/slices/sleepTimers"
import type { AddEntryParams } from "@/trackers/entry/createAddScreen"

/**
 * Merges the two routes into the shared interface, so that their parameters are type-checked. The
 * edit screen gets the whole sleep, not just its id.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.ADD_SLEEP_SCREEN]: AddEntryParams & { date: number }
    [JOURNALING_STACK.EDIT_SLEEP_SCREEN]: { measure: ChildSleep }
  }
}

registerScreens({
  [JOURNALING_STACK.SLEEP_SCREEN]: () => import("./SleepScreen"),
  [JOURNALING_STACK.SLEEP_HISTORY_SCREEN]: () => import("./SleepHistoryScreen"),
  [JOURNALING_STACK.ADD_SLEEP_SCREEN]: () => import("./AddSleepScreen"),
  [JOURNALING_STACK.EDIT_SLEEP_SCREEN]: () => import("./EditSleepScreen"),
  [JOURNALING_STACK.SLEEP_PREFERENCES_SCREEN]: () => import("./SleepPreferencesScreen"),
})

export const SLEEP_TOOL: Tool = {
  id: "child-sleep",
  screen: JOURNALING_STACK.SLEEP_SCREEN,
  linkNames: ["childSleep"],
  tab: "children",
  place: 2,
  pictogram: "Bed",
  name: "TOOLS.HOME.WIDGETS.SLEEP.TITLE",
  description: "TOOLS.HOME.WIDGETS.SLEEP.DESCRIPTION",
  needs: { member: "child", text: "SLEEP", next: "tool" },
  // Gives undefined while there is no list. Only the start is read, so a sleep without an end has
  // a date as well.
  getDates: ({ childSleep }) => childSleep?.map(({ start }) => start),
  daysInUse: 14,
  editorNames: ["sleep"],
  onboardingSteps: {
    featureToolsSleep: async () =>
      (await import("./AddSleepScreenOnboarding")).AddSleepScreenOnboarding,
  },
  shortcuts: {
    child: {
      place: 2,
      list: [{ getForm: ({ id }) => inTools(JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId: id }) }],
    },
  },
  journal: {
    place: 2,
    homeCards: [
      {
        id: "sleep",
        Card: late(async () => (await import("./SleepHomeCard")).default),
        isRunning: selectHasCurrentSleep,
      },
    ],
  },
  parts: {
    // The modules of both parts import SLEEP_TOOL from here. Importing them statically would close
    // a circle, in which one side could read the other before it is set.
    card: async () => (await import("./sleepTool")).sleepCard,
    calendar: async () => (await import("./sleepTracker")).sleepDays,
  },
}

registerTool(SLEEP_TOOL)
