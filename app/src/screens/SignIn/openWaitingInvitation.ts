/*
 * Asks the server for the family invitation that the user has received and, if there is one, opens
 * the settings screen that deals with it. The answer is fetched through the shared query client,
 * so it is cached under the key of received invitations.
 */
import type { QueryClient } from "@tanstack/react-query"
import { FAMILY_PENDING_INVITE_QUERY_KEYS, familyPendingInvite, getInvite } from "@/api/family"
import { captureQueryError } from "@/api/http/errorReports"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import { remoteConfig } from "@/store/slices/remoteConfig"

/** Opens an invitation to a family, unless the onboarding begins with a questionnaire. */
export const openWaitingInvitation = async (client: QueryClient) => {
  try {
    const answer = await client.fetchQuery({
      queryKey: FAMILY_PENDING_INVITE_QUERY_KEYS.getReceived,
      queryFn: () => familyPendingInvite.getReceived(),
    })
    const startForm = remoteConfig().getValue("onboardingStartForm").asString()
    const linkedAccount = getInvite(answer)
    // Any non-empty value of the remote setting wins over an invitation.
    if (answer.status !== 200 || !linkedAccount || startForm) return
    navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, {
      screen: SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN,
      params: { linkedAccount, from: "onboarding-v2" },
    })
  } catch (error) {
    // The promise resolves after a failure too, so a caller can't tell it from having no
    // invitation.
    captureQueryError(error)
  }
}
