import type { FormAction } from "@/store/slices/formRunner"

import { FormActions, OnboardingMobileScreens } from "../Forms/formActions"

/** The props of every screen between two questionnaires. */
export interface CustomScreenProps {
  /** Call it when the screen is done. Resolves with whether the next step could be opened. */
  onNext: () => Promise<boolean>
  /** The next step is loading. */
  isLoading: boolean
  /** Skips the rest of the onboarding. */
  onFinishOnboarding: () => Promise<boolean>
  nextActions: FormAction[]
  redirected: boolean
}

/** Asks for notifications, then ends the onboarding. */
export const END_ONBOARDING_ACTIONS: FormAction[] = [
  {
    action: FormActions.NEXT_SCREEN,
    arguments: { screenName: OnboardingMobileScreens.NOTIFICATION_OPT_IN_NO_PERSONA },
  },
  { action: FormActions.END_ONBOARDING, arguments: null },
]
