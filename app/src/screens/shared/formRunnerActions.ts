import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES } from "@/navigation/routes"
import type { FormAction } from "@/store/slices/formRunner"

/**
 * Carries out what follows from a questionnaire. Until the questionnaires are part of the app, each
 * journey ends at the tabs, as one does that leads nowhere else.
 */
export const useWrappedFormRunnerActions = (_formType: "onboarding" | "deepLink") => ({
  handleActions: async (_actions: FormAction[]) => navigate(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR),
})
