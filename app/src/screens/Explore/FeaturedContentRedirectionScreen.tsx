/*
 * Waits for the featured content, finds the item named by the route and swaps this screen for that
 * item's destination. A loader is shown in the meantime.
 */
import { useFeaturedContent } from "@/api/content/featuredContent"
import { getContentDestination } from "@/content/openContent"
import { toRoute } from "@/navigation/destinations"
import { goBack, replace } from "@/navigation/navigate"
import { HOME_STACK } from "@/navigation/routes"
import { useRedirection } from "@/navigation/useRedirection"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"

/** Opened by notifications. Replaces itself with the item they are about. */
const FeaturedContentRedirectionScreen = () => {
  const { featuredContentId } = useScreenParams(HOME_STACK.FEATURED_CONTENT_REDIRECTION_SCREEN)
  const { data, isLoading } = useFeaturedContent()

  useRedirection(!isLoading, () => {
    // An `undefined` id becomes NaN, which equals no id, so it ends in `goBack` like an unknown
    // item or a failed load.
    const item = data?.find(({ id }) => id === Number(featuredContentId))
    const destination = item && getContentDestination(item.content)
    // Replacing keeps the loader out of the history, so going back doesn't land on it.
    if (destination) replace(...toRoute(destination))
    else goBack()
  })
  return <LoaderWithStatusComponent />
}

export default FeaturedContentRedirectionScreen
