import type { FormAction } from "@/store/slices/formRunner"

import { FormActions, OnboardingMobileScreens } from "../Forms/formActions"

/** What every screen between two questionnaires is given. */
export interface CustomScreenProps {
  /** The screen is done. Answers whether it went on from there. */
  onNext: () => Promise<boolean>
  /** What follows is on its way. */
  isLoading: boolean
  /** Leaves out what would follow. */
  onFinishOnboarding: () => Promise<boolean>
  nextActions: FormAction[]
  redirected: boolean
}

/** Asks for notifications, and ends. */
export const END_ONBOARDING_ACTIONS: FormAction[] = [
  {
    action: FormActions.NEXT_SCREEN,
    arguments: { screenName: OnboardingMobileScreens.NOTIFICATION_OPT_IN_NO_PERSONA },
  },
  { action: FormActions.END_ONBOARDING, arguments: null },
]
