/*
 * Shows the splash first and mounts the app behind it. useSplashTimeline turns the events of the
 * picture, the animation and the app into the flags that decide what is drawn, and useBundleUpdate
 * tells whether an update is being checked, loaded or ready to apply. Both the splash and the app
 * report back through callbacks, which feed the timeline.
 */
import { lazy, Suspense, useEffect, useState } from "react"
import { StatusBar } from "react-native"

import { hideLaunchScreen } from "@/platform/start/launchScreen"
import { bootstrapSentry, wrapRoot } from "@/platform/vendors/crashReporting"
import { SplashScreen } from "@/screens/Splash/SplashScreen"

import { useBundleUpdate } from "./useBundleUpdate"
import { useSplashTimeline } from "./useSplashTimeline"

const PICTURE_LIMIT = 5000
const PICTURE_DELAY = 150

/**
 * Runs as the module loads, before anything is drawn; the result also decides on the wrapper at
 * the end.
 */
const hasCrashReporter = bootstrapSentry()

/**
 * lazy expects a default export, so the named one is renamed. The import starts at the first
 * render of the app, which keeps its code out of the splash's start.
 */
const RootComponent = lazy(async () => ({
  default: (await import("./RootComponent")).RootComponent,
}))

/** Hides the system's launch screen once ours has rendered, or when that takes too long. */
const useLaunchScreenEnd = (isPictureReady: boolean, isRootReady: boolean, isLoading: boolean) => {
  // Before the picture is drawn, a change of either flag changes the text, say from "false true"
  // to "true true", and restarts the 5000 ms. Afterwards it stays "drawn", so later changes can't
  // put off the 150 ms.
  const step = isPictureReady ? "drawn" : `${isRootReady} ${isLoading}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step forward gives it new time
  useEffect(() => {
    const timer = setTimeout(hideLaunchScreen, isPictureReady ? PICTURE_DELAY : PICTURE_LIMIT)
    return () => clearTimeout(timer)
  }, [isPictureReady, step])
}

const AnimatedSplashRoot = () => {
  // True from the start of the splash's animation to its end, for useBundleUpdate.
  const [isAnimating, setIsAnimating] = useState(false)
  const { isReady, isLoading, isCheckingForUpdate, shouldReload, onReloadReady } = useBundleUpdate({
    isAnimating,
  })
  const { state, events } = useSplashTimeline({ isLoading, isCheckingForUpdate })

  useEffect(() => {
    if (shouldReload) onReloadReady()
  }, [shouldReload, onReloadReady])
  useLaunchScreenEnd(state.isPictureReady, state.isRootReady, isLoading)

  return (
    <>
      <StatusBar barStyle="dark-content" />
      {state.isRootMounted && (
        <Suspense fallback={null}>
          <RootComponent
            onReady={() => {
              // Keeps the time at which the app became ready, not just the fact, and without
              // causing a render.
              isReady.current = Date.now()
              events.onReady()
            }}
            onFirstRender={events.onFirstRender}
            onRender={events.onRender}
            splashFadedOut={state.isFadedOut}
            splashAnimationDone={state.isAnimationDone}
          />
        </Suspense>
      )}
      {state.isOverlayShown && (
        <SplashScreen
          isVisible={state.isSplashVisible}
          isUpdating={isCheckingForUpdate || isLoading}
          canStartAnimation={state.canStartAnimation}
          onImageReady={events.onImageReady}
          onAnimationStarted={() => setIsAnimating(true)}
          onAnimationDone={() => {
            setIsAnimating(false)
            events.onAnimationDone()
          }}
          onFadedOut={events.onFadedOut}
        />
      )}
    </>
  )
}

/**
 * Chosen once at load, so the component type stays the same and React never mounts the tree anew.
 */
export const SplashRoot = hasCrashReporter ? wrapRoot(AnimatedSplashRoot) : AnimatedSplashRoot
