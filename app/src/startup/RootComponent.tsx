/*
 * Puts everything around App that it relies on: the store, the query client, safe areas, a crash
 * screen and popups. Loading the module already gets the query client and schedules the push
 * handlers for after the first draw, whereas the component draws nothing until the preparation is
 * done. The splash's progress arrives as props and goes to the store; the remaining props go on to
 * App unchanged.
 */
import { QueryClientProvider } from "@tanstack/react-query"
import { useEffect } from "react"
import { Provider } from "react-redux"

import { logScreenShot } from "@/analytics/trackerEvents"
import { getQueryClient } from "@/api/http/queryClient"
import { CrashBoundary } from "@/design/CrashBoundary"
import { AccentScope } from "@/design/colors"
import { Popup } from "@/design/overlays/Popup"
import { createNotificationForegroundHandlers } from "@/navigation/push"
import { SafeArea } from "@/platform/device/safeArea"
import { onScreenshot } from "@/platform/device/screenshots"
import { firstDraw } from "@/platform/start/firstDraw"
import { FallbackErrorBoundary } from "@/screens/shared/FallbackErrorBoundary"
import { useAppDispatch } from "@/store/hooks"
import { appStateCreators } from "@/store/slices/appState"
import { store } from "@/store/store"

import { App } from "./App"
import { MutationFailures } from "./MutationFailures"
import { useIsPrepared } from "./preparation"
import "./registerScreens"

void firstDraw.then(() => createNotificationForegroundHandlers(store))
/**
 * Taken once for the module, so each render hands the same client to the provider.
 */
const queryClient = getQueryClient(store)

export interface RootComponentProps {
  onReady?: () => void
  onRender?: () => void
  onFirstRender?: () => void
  splashFadedOut: boolean
  splashAnimationDone: boolean
}

/**
 * A component of its own, because useAppDispatch works only below the Provider that RootComponent
 * draws.
 */
const FadedOutDispatcher = ({
  splashFadedOut,
  splashAnimationDone,
}: Pick<RootComponentProps, "splashFadedOut" | "splashAnimationDone">) => {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (splashAnimationDone) dispatch(appStateCreators.updateSplashScreenAnimationDone(true))
  }, [dispatch, splashAnimationDone])
  useEffect(() => {
    // The sense turns round here: a splash that has faded out sends false.
    if (splashFadedOut) dispatch(appStateCreators.updateSplashScreen(false))
  }, [dispatch, splashFadedOut])
  return null
}

export const RootComponent = ({
  splashFadedOut,
  splashAnimationDone,
  ...appProps
}: RootComponentProps) => {
  const isPrepared = useIsPrepared()
  useEffect(() => onScreenshot(logScreenShot), [])
  // Has to stay below the hooks, since React needs the same hooks in each render.
  if (!isPrepared) return null

  // The nesting matters: MutationFailures shows its messages through Popup and so must be inside
  // it. FadedOutDispatcher is outside CrashBoundary, so the crash screen doesn't replace it.
  return (
    <Provider store={store}>
      <FadedOutDispatcher
        splashFadedOut={splashFadedOut}
        splashAnimationDone={splashAnimationDone}
      />
      <QueryClientProvider client={queryClient}>
        <SafeArea>
          <CrashBoundary fallback={<FallbackErrorBoundary />}>
            <Popup>
              <MutationFailures />
              <AccentScope value="lilac">
                <App {...appProps} />
              </AccentScope>
            </Popup>
          </CrashBoundary>
        </SafeArea>
      </QueryClientProvider>
    </Provider>
  )
}
