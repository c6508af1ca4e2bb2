import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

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

registerTool("user-fertility", () => import("./cycleTool"))
