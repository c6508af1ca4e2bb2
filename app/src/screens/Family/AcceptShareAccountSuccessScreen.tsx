/*
 * Confirms that the user has joined a shared account and offers one button to go on. Where it
 * leads depends on the origin in the route parameters: to the notification question, through the
 * remaining onboarding actions, or to the home tab.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { navigate } from "@/navigation/navigate"
import { hasNotificationPermission } from "@/navigation/push"
import { NAVIGATOR_NAMES, ONBOARDING_STACK, SETTINGS_STACK, TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import type { FormAction } from "@/store/slices/formRunner"

import { useNextActions } from "../Forms/useNextActions"
import { useNotificationPermissionScenario } from "../shared/notificationScenario"
import { HighFivePage } from "./HighFivePage"
import { asksForNotifications } from "./leaveRedirection"

export interface AcceptSuccessParams {
  accountSharerName: string
  from: string
  nextActions: FormAction[]
}

/** Greets somebody who has just joined a family. */
const AcceptShareAccountSuccessScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.ACCEPT_SUCCESS" })
  const {
    accountSharerName,
    from,
    nextActions = [],
  } = useScreenParams(SETTINGS_STACK.FAMILY_ACCOUNT_ACCEPT_SUCCESS_SCREEN)
  // Its loading flag covers only the run of the next actions, not the permission check before it.
  const { run, isLoading } = useNextActions("onboarding")
  // If the scenario for the notification question couldn't be read, that step is passed over.
  const hasNoPitch = useNotificationPermissionScenario().isError

  const goOn = async () => {
    // A failed check counts as permission given, so the user goes on without the question instead
    // of being stuck here.
    const mayNotify = await hasNotificationPermission().catch(() => true)
    // All four conditions must hold. Somebody from "onboarding-v2" who already allows
    // notifications therefore lands on the home tab, like those who come from outside the
    // onboarding.
    if (asksForNotifications() && from === "onboarding-v2" && !hasNoPitch && !mayNotify)
      navigate(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, {
        screen: ONBOARDING_STACK.NOTIFICATION_PERMISSION_SCREEN,
        params: { skipOnboardingWorkflow: true },
      })
    else if (from === "onboarding-v3") await run(nextActions)
    else navigate(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen: TAB_NAMES.HOME, params: {} })
  }

  return (
    <HighFivePage
      title={t("TITLE", { name: accountSharerName })}
      actions={
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("CTA_PRIMARY")}
          isLoading={isLoading}
          onPress={goOn}
        />
      }
    />
  )
}

export default AcceptShareAccountSuccessScreen
