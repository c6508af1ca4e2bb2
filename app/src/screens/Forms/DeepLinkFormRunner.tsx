/*
 * Joins the slug from the route with the props from the deep link hook and passes both to the
 * lifecycle form screen.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useDeepLinkFormRunner } from "./formHandlers"
import { LifecycleFormScreen } from "./LifecycleFormScreen"

/** A questionnaire that a link has opened. */
const DeepLinkFormRunner = () => {
  const { slug = "" } = useScreenParams(COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER)
  // The slug follows the spread, so the route's value wins over one from the hook.
  return <LifecycleFormScreen {...useDeepLinkFormRunner()} slug={slug} />
}

export default DeepLinkFormRunner
