import { inTabs, toRoute } from "@/navigation/destinations"
import { goBack, navigate } from "@/navigation/navigate"
import { HOME_STACK, TAB_NAMES } from "@/navigation/routes"
import { useRedirection } from "@/navigation/useRedirection"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { useWraps } from "./useWraps"
import { getStoryStartIndex } from "./wrapItems"

/**
 * Opens the home with the recap that a link names, in its own place. Goes back if there is none.
 */
const WrapsRedirectionScreen = () => {
  const { type } = useScreenParams(HOME_STACK.WRAPS_REDIRECTION_SCREEN)
  const { data, isLoading } = useWraps({ enabled: true })
  useRedirection(!isLoading, () => {
    const autoOpenWrapAtIndex = getStoryStartIndex(data, type)
    if (autoOpenWrapAtIndex === undefined) goBack()
    else navigate(...toRoute(inTabs(TAB_NAMES.HOME, { autoOpenWrapAtIndex })))
  })
  return <LoaderWithStatusComponent />
}

export default WrapsRedirectionScreen
