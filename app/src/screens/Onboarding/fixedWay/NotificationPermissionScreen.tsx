/*
 * Shows the pages of the notification scenario and then leaves onboarding's question about
 * permission. `index` selects the page, and `end` leads either to the home tab or to the next
 * step, depending on the screen's parameter. A loader stands in while the scenario loads or when
 * there is none to show.
 */
import { useEffect, useRef, useState } from "react"

import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { replace } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, ONBOARDING_STACK, TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { HAS_QUESTION, useNotificationPermissionScenario } from "../../shared/notificationScenario"
import { NotificationPermission } from "../NotificationPermission"
import { useNextStep } from "./useNextStep"
import { useResumableStep } from "./useResumableStep"

const useEnd = () => {
  const { skipOnboardingWorkflow } = useScreenParams(
    ONBOARDING_STACK.NOTIFICATION_PERMISSION_SCREEN,
  )
  // Replaces this screen, so that going back doesn't lead to it again.
  const openNextStep = useNextStep({ shouldReplace: true })
  return () => {
    if (skipOnboardingWorkflow)
      replace(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen: TAB_NAMES.HOME, params: {} })
    else openNextStep()
  }
}

/** Shows the editors' pages about notifications one by one, until the user allows them. */
const NotificationPermissionScreen = () => {
  const scenario = remoteConfig().getValue("notificationPermissionScenario").asString()
  const { data: flow, failureCount } = useNotificationPermissionScenario()
  const [index, setIndex] = useState(0)
  const end = useEnd()
  useResumableStep()
  // Lets the timer call the `end` of the latest render while the effect depends on `hasNoFlow`
  // alone.
  const latestEnd = useRef(end)
  latestEnd.current = end
  // Continues if the service fails.
  const hasNoFlow = !HAS_QUESTION || !scenario || (!flow && failureCount > 0)
  useEffect(() => {
    if (!hasNoFlow) return
    // Waits until the navigator is ready, whose first screen this can be.
    const timer = setTimeout(() => latestEnd.current())
    return () => clearTimeout(timer)
  }, [hasNoFlow])

  if (!flow || hasNoFlow)
    return (
      <Stack grow align="center" justify="center">
        <Loader size="lg" />
      </Stack>
    )
  const { screens = [] } = flow
  const { screenName = "", ...pitch } = screens[index] ?? {}
  // Declining moves forward, not back: with three pages `onBackPress` goes from 0 to 1 to 2 and
  // then ends. An empty list ends at the first press.
  return (
    <NotificationPermission
      {...pitch}
      variant={scenario}
      screenName={screenName}
      onNext={end}
      onBackPress={() => (index + 1 < screens.length ? setIndex(index + 1) : end())}
    />
  )
}

export default NotificationPermissionScreen
