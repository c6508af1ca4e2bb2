import { CMSDataProvider } from "@/api/categories"
import { UnseenCountProvider } from "@/api/discussions"
import { FavoriteProvider } from "@/api/favourites"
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
