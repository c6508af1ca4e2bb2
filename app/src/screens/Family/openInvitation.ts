import type { FamilyInvite } from "@/domain/user"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK, TAB_NAMES } from "@/navigation/routes"

/** Opens, from the home, the screen where an invitation is answered. */
export const openInvitation = (linkedAccount: FamilyInvite) =>
  navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, {
    screen: SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN,
    params: { linkedAccount, from: TAB_NAMES.HOME },
  })
