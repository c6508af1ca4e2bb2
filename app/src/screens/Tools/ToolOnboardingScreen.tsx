/*
 * Runs the form that the route's slug names while the back button is disabled, then records the
 * tool as onboarded and leaves the screen.
 */
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSetHasOnboardedTool } from "@/store/slices/hasOnboardedTool"

import { LifecycleFormRunner } from "../Forms/LifecycleFormRunner"
import { useDisableBackButton } from "../shared/backButton"

/** The questions before the first use of a tool. They are only asked once. */
const ToolOnboardingScreen = () => {
  const { tool, slug = "" } = useScreenParams(JOURNALING_STACK.TOOL_ONBOARDING)
  const markOnboarded = useSetHasOnboardedTool()
  useDisableBackButton()

  const openTool = () => {
    // Without a tool in the params nothing is recorded, but the screen still closes.
    if (tool) markOnboarded(tool)
    goBack()
  }

  return <LifecycleFormRunner slug={slug} onSuccess={openTool} />
}

export default ToolOnboardingScreen
