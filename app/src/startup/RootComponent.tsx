import { QueryClientProvider } from "@tanstack/react-query"
import { type PropsWithChildren, useEffect, useState, useSyncExternalStore } from "react"
import { SafeAreaProvider } from "react-native-safe-area-context"
import { Provider } from "react-redux"

import { logScreenShot } from "@/analytics/trackerEvents"
import { getQueryClient } from "@/api/queryClient"
import { AccentScope } from "@/design/colors"
import { Popup } from "@/design/Popup"
import { createNotificationForegroundHandlers } from "@/navigation/push"
import { onScreenshot } from "@/platform/screenshots"
import { analyticsCreators } from "@/store/analytics"
import { appStateCreators } from "@/store/appState"
import { useAppDispatch } from "@/store/hooks"
import { createPersistStore, store } from "@/store/store"

import { App } from "./App"
import { AppErrorBoundary } from "./AppErrorBoundary"
import { bootstrap } from "./bootstrap"
import { MutationFailures } from "./MutationFailures"
import "./registerScreens"
import { StartupGate } from "./StartupGate"

const BOOTSTRAP_LIMIT = 500

const persisted = createPersistStore()
createNotificationForegroundHandlers(store)
const queryClient = getQueryClient(store)

export interface RootComponentProps {
  onReady?: () => void
  onRender?: () => void
  onFirstRender?: () => void
  splashFadedOut: boolean
  splashAnimationDone: boolean
}

const useBootstrap = () => {
  const [isBootstrapped, setIsBootstrapped] = useState(false)
  useEffect(() => {
    const finish = () => setIsBootstrapped(true)
    const timer = setTimeout(finish, BOOTSTRAP_LIMIT)
    bootstrap(attribution => store.dispatch(analyticsCreators.setFbMetadatas(attribution))).then(
      finish,
      finish,
    )
    return () => clearTimeout(timer)
  }, [])
  return isBootstrapped
}

/** Shows nothing until the device's state is back. */
const PersistenceGate = ({ children }: PropsWithChildren) =>
  useSyncExternalStore(persisted.subscribe, persisted.isBootstrapped) ? children : null

const FadedOutDispatcher = ({
  splashFadedOut,
  splashAnimationDone,
}: Pick<RootComponentProps, "splashFadedOut" | "splashAnimationDone">) => {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (splashAnimationDone) dispatch(appStateCreators.updateSplashScreenAnimationDone(true))
  }, [dispatch, splashAnimationDone])
  useEffect(() => {
    if (splashFadedOut) dispatch(appStateCreators.updateSplashScreen(false))
  }, [dispatch, splashFadedOut])
  return null
}

export const RootComponent = ({
  splashFadedOut,
  splashAnimationDone,
  ...appProps
}: RootComponentProps) => {
  const isBootstrapped = useBootstrap()
  useEffect(() => onScreenshot(logScreenShot), [])
  if (!isBootstrapped) return null

  return (
    <Provider store={store}>
      <PersistenceGate>
        <FadedOutDispatcher
          splashFadedOut={splashFadedOut}
          splashAnimationDone={splashAnimationDone}
        />
        <QueryClientProvider client={queryClient}>
          <SafeAreaProvider>
            <AppErrorBoundary>
              <Popup>
                <MutationFailures />
                <StartupGate>
                  <AccentScope value="lilac">
                    <App {...appProps} />
                  </AccentScope>
                </StartupGate>
              </Popup>
            </AppErrorBoundary>
          </SafeAreaProvider>
        </QueryClientProvider>
      </PersistenceGate>
    </Provider>
  )
}
