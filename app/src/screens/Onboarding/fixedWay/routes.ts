import { canGoBack, goBack, navigate, push, replace } from "@/navigation/navigate"
import type { ParamsOf, RouteIn } from "@/navigation/routeParams"
import { NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"
import type { OnboardingWorkflowItem } from "./scenario"

type Open = typeof navigate
type OnboardingRoute = RouteIn<"onboardingNavigator">

export const openStep = <Screen extends OnboardingRoute>(
  screen: Screen,
  params?: ParamsOf<Screen>,
  open: Open = navigate,
) => open(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, { screen, params })

/** Returns `goBack`, or undefined after a restart, when there is no screen behind this one. */
export const getWayBack = () => (canGoBack() ? goBack : undefined)

export const TEMPLATE_TYPE = {
  IMAGE: "onboarding-template.image-template",
  STEP: "onboarding-template.step-template",
} as const

const SCREENS = {
  [TEMPLATE_TYPE.IMAGE]: ONBOARDING_STACK.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN,
  [TEMPLATE_TYPE.STEP]: ONBOARDING_STACK.REMOTE_FORM_STEP_TEMPLATE_SCREEN,
}

interface RemoteFormTarget {
  workflow?: OnboardingWorkflowItem[]
  targetIndex?: number
  shouldReplace?: boolean
}

/**
 * Opens one of the editors' screens. After the last one, or without any, opens the closing
 * animation.
 */
export const handleRemoteFormNavigation = ({
  workflow = [],
  targetIndex = 0,
  shouldReplace = false,
}: RemoteFormTarget) => {
  const item = workflow[targetIndex]
  if (item) {
    const params = { workflow, currentIndex: targetIndex }
    openStep(SCREENS[item.__component], params, shouldReplace ? replace : push)
  } else openStep(ONBOARDING_STACK.ANIMATION_SCREEN, undefined, shouldReplace ? replace : navigate)
}
