/*
 * Chooses the navigator by the store's `isLogged` flag. The three providers wrap the signed-in
 * tree alone, so they unmount on sign-out, and signed-out screens can't draw on them.
 */
import { CMSDataProvider } from "@/api/content/categories"
import { FavoriteProvider } from "@/api/content/favourites"
import { UnseenCountProvider } from "@/api/discussions"
import { useAppSelector } from "@/store/hooks"

import { LoggedNavigator } from "./SignedInNavigator"
import { AnonymousNavigator } from "./SignedOutNavigator"

export const RootNavigator = () => {
  const isLogged = useAppSelector(({ auth }) => auth.isLogged)
  if (!isLogged) return <AnonymousNavigator />
  return (
    <UnseenCountProvider>
      <CMSDataProvider>
        <FavoriteProvider>
          <LoggedNavigator />
        </FavoriteProvider>
      </CMSDataProvider>
    </UnseenCountProvider>
  )
}
