/*
 * Hosts the navigation container and ties it to the rest of the app. A state change puts the front
 * route's name into the store and, if it differs from the last one logged there, into analytics.
 * Links come in three ways: while the app runs, as the launch link once the container is ready,
 * and from addresses followed inside the app. The handler for the last kind is registered when the
 * module loads, the other two by the mounted component.
 */
import { DefaultTheme, NavigationContainer, type NavigationState } from "@react-navigation/native"
import { type PropsWithChildren, useEffect, useRef } from "react"

import { logScreenView } from "@/analytics/enrichment"
import { setInAppLinkHandler } from "@/design/followLink"
import { ScreenFrameProvider } from "@/design/ScreenFrame"
import { theme } from "@/design/tokens"
import { getLaunchLink, onLink } from "@/platform/page/linking"
import { pageHistory } from "@/platform/page/pageHistory"
import { firstDraw } from "@/platform/start/firstDraw"
import { captureException, navigationIntegration } from "@/platform/vendors/crashReporting"
import { routeCreators } from "@/store/slices/routes"
import { store } from "@/store/store"

import { parseDeepLink } from "./deepLinks"
import { handleIncomingLink } from "./incomingLinks"
import { handleWrittenLink } from "./linkRouter"
import { getStoredNavigation, goBack, navigationRef } from "./navigate"
import { RootNavigator } from "./RootNavigator"
import { useBottomCovers } from "./useBottomCovers"

const UNKNOWN_ROUTE = "Unknown"

const containerTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: theme.colors.surface.secondary },
}
const NO_TITLE = { enabled: false }

type State = Partial<Pick<NavigationState, "index">> & {
  routes: { name: string; state?: State }[]
}

/** The route name of the screen in front. */
export const getActiveRouteName = (state?: State): string => {
  // A partial state may lack its index; the name is then Unknown, even if there are routes.
  const route = state?.index === undefined ? undefined : state.routes[state.index]
  if (!route) return UNKNOWN_ROUTE
  // Once a route holds a nested state, the answer comes from there alone: without an index in it
  // the result is Unknown, not the parent's name.
  return route.state ? getActiveRouteName(route.state) : route.name
}

const logScreen = (name: string) => void logScreenView({ screenName: name, screenClass: name })

const storeRoute = (state?: State) => {
  const name = getActiveRouteName(state)
  store.dispatch(routeCreators.setCurrentRoute(name))
  return name
}

// Returning false means that the address is no deep link and that nothing has been navigated.
setInAppLinkHandler(address => {
  if (!parseDeepLink(address)) return false
  handleWrittenLink(address, store)
  return true
})

const ScreenFrame = ({ children }: PropsWithChildren) => {
  const covers = useBottomCovers()
  return (
    <ScreenFrameProvider goBack={goBack} {...covers}>
      {children}
    </ScreenFrameProvider>
  )
}

export const AppNavigator = ({ onFirstRender }: { onFirstRender?: () => void }) => {
  const lastLogged = useRef(UNKNOWN_ROUTE)

  useEffect(() => onLink(link => void handleIncomingLink(link, store)), [])
  // The container doesn't report its initial state through `onStateChange`, so the first route
  // name is stored here.
  useEffect(() => void storeRoute(navigationRef.current?.getRootState()), [])

  const onReady = () => {
    onFirstRender?.()
    const route = navigationRef.getCurrentRoute()
    if (route) logScreen(route.name)
    void firstDraw.then(() => navigationIntegration.registerNavigationContainer(navigationRef))
    // Handled here and not earlier, because navigation needs a container that is ready.
    getLaunchLink()
      .then(link => handleIncomingLink(link, store))
      .catch(captureException)
    getStoredNavigation()
  }

  const onStateChange = (state?: NavigationState) => {
    const name = storeRoute(state)
    // A change of params alone arrives with the same name: it is stored again but not logged
    // twice.
    if (name === lastLogged.current) return
    logScreen(name)
    lastLogged.current = name
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={containerTheme}
      linking={pageHistory}
      documentTitle={NO_TITLE}
      onReady={onReady}
      onStateChange={onStateChange}
    >
      <ScreenFrame>
        <RootNavigator />
      </ScreenFrame>
    </NavigationContainer>
  )
}
