import { useScreenParams } from "@/navigation/useScreenParams"

import { useDeepLinkFormRunner } from "./formHandlers"
import { LifecycleFormScreen } from "./LifecycleFormScreen"

/** A questionnaire that a link has opened. */
const DeepLinkFormRunner = () => {
  const { slug = "" } = useScreenParams<{ slug: string }>()
  return <LifecycleFormScreen {...useDeepLinkFormRunner()} slug={slug} />
}

export default DeepLinkFormRunner
