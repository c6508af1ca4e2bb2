/*
 * Draws the navigator, or the component gallery when a build other than PROD is launched at its
 * path. The navigator and the alerts wait for a locale in the store. AppCare doesn't: it sits in
 * AfterFirstDraw from the start and reports through onReady when the app can be shown.
 */
import { lazy, Suspense, useEffect } from "react"

import { AppNavigator } from "@/navigation/AppNavigator"
import { loadPatiently } from "@/navigation/loadPatiently"
import { launchPath } from "@/platform/page/launchPath"
import { AfterFirstDraw } from "@/platform/start/AfterFirstDraw"
import { BuildEnv } from "@/platform/start/buildEnv"
import { useAppFonts } from "@/platform/start/fonts"
import { useAppSelector } from "@/store/hooks"
import { useUpdateDateLocale } from "@/store/localeHooks"

import { AppCare } from "./AppCare"
import { AppAlerts } from "./alerts/AppAlerts"
import { openLaunchScreen } from "./openLaunchScreen"

/**
 * Whether to show the gallery of all components, for development and tests. Never in a build for
 * users.
 */
const isGalleryWanted = BuildEnv.ENV !== "PROD" && launchPath === "/gallery"
/**
 * The import starts when the gallery is first drawn, so a normal start doesn't load it.
 */
const Gallery = lazy(() => loadPatiently(() => import("@/screens/Gallery/Gallery")))

interface AppProps {
  onReady?: () => void
  onRender?: () => void
  onFirstRender?: () => void
}

export const App = ({ onReady, onRender, onFirstRender }: AppProps) => {
  const hasLocale = useAppSelector(({ localization }) => !!localization.locale)
  const hasFonts = useAppFonts()
  useUpdateDateLocale()
  useEffect(openLaunchScreen, [])
  // Fires after the mount and again when the caller passes another function, not after every
  // render.
  useEffect(() => onRender?.(), [onRender])

  return (
    <>
      {hasLocale && !isGalleryWanted && <AppNavigator onFirstRender={onFirstRender} />}
      {isGalleryWanted && (
        <Suspense fallback={null}>
          <Gallery />
        </Suspense>
      )}
      <AfterFirstDraw>
        <AppCare hasFonts={hasFonts} onReady={onReady} />
        {hasLocale && !isGalleryWanted && <AppAlerts />}
      </AfterFirstDraw>
    </>
  )
}
