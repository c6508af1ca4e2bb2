import { DEVICE_CONSTANTS } from "@/design/tokens"
import type { FamilyInvite } from "@/domain/user"
import { goBack, navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"
import type { FormAction } from "@/store/slices/formRunner"

export interface FamilyAccountAllowScreenParams {
  /** The invitation that was received. Used instead of a code. */
  linkedAccount: FamilyInvite
  /** The token of a scanned invitation. */
  qrCodeInvite: string
  /** "onboarding-v2", "onboarding-v3", or the route from which the screen was opened. */
  from: string
  successActions: FormAction[]
  declineActions: FormAction[]
}

/** Whether the onboarding still has to ask for notifications. */
export const asksForNotifications = () =>
  DEVICE_CONSTANTS.IS_IOS || DEVICE_CONSTANTS.IS_ANDROID_13_OR_UPPER

/** Continues without having joined the family. */
export const leaveRedirection = (from?: string, onDecline?: () => void) => {
  if (from === "onboarding-v2" && asksForNotifications())
    navigate(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, { screen: ONBOARDING_STACK.SUCCESS_REGISTER })
  else if (from !== "onboarding-v3") goBack()
  else onDecline?.()
}
