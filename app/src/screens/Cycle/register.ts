/*
 * Makes the cycle tool known to the app: the params of its routes, the loaders of its screens and
 * its entry among the tools. It works by being imported, as both registrations run when the module
 * is loaded, so that has to happen before a screen or the tool is looked up. Screens, onboarding
 * step and card stay behind dynamic imports and are not loaded along with it.
 */
import type { FertiTip } from "@/api/content/fertiTips"
import type { BaseTemperatureMeasure } from "@/api/cycleTemperatures"
import { inTools } from "@/navigation/destinations"
import type { HistoryTabArgs } from "@/navigation/historyTabs"
import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Tool } from "@/navigation/toolRegistry"
import type { SetupOrigin } from "./setup/setupSteps"

/**
 * Merges with the interface of that module, which thus needn't know the cycle tool. It exists for
 * the compiler alone and registers nothing: a new screen also needs its loader below.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN]: { origin: SetupOrigin }
    [JOURNALING_STACK.ADD_SYMPTOM_SCREEN]: { day: string }
    [JOURNALING_STACK.ADD_TEMPERATURE_SCREEN]: { measure: BaseTemperatureMeasure }
    [HOME_STACK.FERTI_TIP_HISTORY_SCREEN]: { tabsTArgs: HistoryTabArgs; offset: number }
    [HOME_STACK.FERTI_TIP_SCREEN]: { tipId: number; tip: FertiTip }
  }
}

// Functions rather than promises: a bare import() would start loading all screens at once. The
// paths have to be literal strings for the bundler to find the modules.
registerScreens({
  [JOURNALING_STACK.FERTILITY_SCREEN]: () => import("./FertilityScreen"),
  [JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN]: () => import("./setup/FertilityOnboardingScreen"),
  [JOURNALING_STACK.FERTILITY_PARAMETER_SCREEN]: () => import("./setup/FertilityParameterScreen"),
  [JOURNALING_STACK.ADD_CYCLE_SCREEN]: () => import("./entry/AddCycleScreen"),
  [JOURNALING_STACK.ADD_SYMPTOM_SCREEN]: () => import("./entry/AddSymptomScreen"),
  [JOURNALING_STACK.ADD_TEMPERATURE_SCREEN]: () => import("./entry/AddTemperatureScreen"),
  [JOURNALING_STACK.DATA_CYCLE_HISTORY_SCREEN]: () => import("./history/DataCycleHistoryScreen"),
  [HOME_STACK.FERTI_TIP_REDIRECTION_SCREEN]: () => import("./tips/FertiTipRedirectionScreen"),
  [HOME_STACK.FERTI_TIP_HISTORY_SCREEN]: () => import("./tips/FertiTipHistoryScreen"),
  [HOME_STACK.FERTI_TIP_SCREEN]: () => import("./tips/FertiTipScreen"),
})

/**
 * Start of the translation keys for the names of the shortcuts.
 */
const FEATURES = "TOOLS.HOME.WIDGETS.FERTILITY.FEATURES"

/**
 * Name and description are translation keys, not texts.
 */
export const CYCLE_TOOL: Tool = {
  id: "user-fertility",
  screen: JOURNALING_STACK.FERTILITY_SCREEN,
  linkNames: ["cycle"],
  tab: "health",
  place: 2,
  pictogram: "CycleCalendar",
  name: "TOOLS.HOME.WIDGETS.FERTILITY.TITLE",
  description: "TOOLS.HOME.WIDGETS.FERTILITY.DESCRIPTION",
  isForWomen: true,
  daysInUse: 180,
  editorNames: ["cycle"],
  onboardingSteps: {
    // Picks a named export from the screen's module, which therefore has to keep it beside the
    // screen itself.
    featureFertility: async () =>
      (await import("./entry/AddSymptomScreen")).AddSymptomScreenOnboarding,
  },
  shortcuts: {
    cycle: {
      place: 1,
      list: [
        {
          subType: "onboarding",
          pictogram: "Calendar",
          name: `${FEATURES}.CYCLE`,
          // This shortcut and the next share name and pictogram but have opposite conditions, so
          // one of them is offered at a time: the setup first, adding a cycle once that is done.
          isOffered: ({ isSetUp }) => !isSetUp,
          getForm: () =>
            inTools(JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN, { origin: "default" }),
        },
        {
          subType: "cycle",
          pictogram: "Calendar",
          name: `${FEATURES}.CYCLE`,
          isOffered: ({ isSetUp }) => isSetUp,
          getForm: () => inTools(JOURNALING_STACK.ADD_CYCLE_SCREEN),
        },
        {
          subType: "symptoms",
          pictogram: "Target",
          name: `${FEATURES}.SYMPTOMS`,
          // Offered under the same condition as adding a cycle, so before the setup the list holds
          // the onboarding alone.
          isOffered: ({ isSetUp }) => isSetUp,
          getForm: () => inTools(JOURNALING_STACK.ADD_SYMPTOM_SCREEN, {}),
        },
      ],
    },
  },
  parts: { card: async () => (await import("./cycleTool")).cycleCard },
}

registerTool(CYCLE_TOOL)
