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
  const openNextStep = useNextStep({ shouldReplace: true })
  return () => {
    if (skipOnboardingWorkflow)
      replace(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen: TAB_NAMES.HOME, params: {} })
    else openNextStep()
  }
}

/** The editors' pitches for notifications, one after the other until one succeeds. */
const NotificationPermissionScreen = () => {
  const scenario = remoteConfig().getValue("notificationPermissionScenario").asString()
  const { data: flow, failureCount } = useNotificationPermissionScenario()
  const [index, setIndex] = useState(0)
  const end = useEnd()
  useResumableStep()
  const latestEnd = useRef(end)
  latestEnd.current = end
  // Nobody waits for a service that fails.
  const hasNoFlow = !HAS_QUESTION || !scenario || (!flow && failureCount > 0)
  useEffect(() => {
    if (!hasNoFlow) return
    // As its navigator's first screen it stands before the navigator listens.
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
