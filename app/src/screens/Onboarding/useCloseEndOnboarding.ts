import { logEndOnboarding } from "@/analytics/accountEvents"
import { type UserScenario, usePostScenario } from "@/api/scenarios"
import { resetTo } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, TAB_NAMES } from "@/navigation/routes"
import { useAppStore } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"

/** Ends the onboarding and opens the home, without waiting for a service. */
export const useCloseEndOnboarding = (scenario: UserScenario = "onboarding-v2") => {
  const store = useAppStore()
  const { mutate: postScenario, isPending } = usePostScenario()

  const redirection = () => {
    const { email, phone } = store.getState().user.data
    const name = remoteConfig().getValue("onboardingScenario").asString()
    void logEndOnboarding({ scenario: name, email, phone })
    // Stored here first. If the mark can't be sent now, that happens at a later start.
    store.dispatch(AuthCreators.addScenario(scenario))
    postScenario({ scenario })
    store.dispatch(formRunnerCreators.reset())
    resetTo(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen: TAB_NAMES.HOME, params: {} })
  }

  return { redirection, isPostingScenario: isPending }
}
