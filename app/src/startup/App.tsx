import { lazy, Suspense, useEffect, useRef, useState } from "react"

import { useTokens } from "@/api/tokens"
import { AfterFirstDraw } from "@/navigation/AfterFirstDraw"
import { AppNavigator } from "@/navigation/AppNavigator"
import { ApiErrorAlert } from "@/navigation/alerts/ApiErrorAlert"
import { VersionAlert } from "@/navigation/alerts/VersionAlert"
import { BuildEnv } from "@/platform/buildEnv"
import { useAppFonts } from "@/platform/fonts"
import { launchPath } from "@/platform/launchPath"
import { useAppSelector } from "@/store/hooks"
import { useDmaConsent, useSetLocale, useUpdateDateLocale } from "@/store/localeHooks"

import { DmaConsentModal } from "./alerts/DmaConsentModal"
import { registerTask } from "./bundleUpdateTask"
import { openLaunchScreen } from "./openLaunchScreen"
import { useForegroundState } from "./useForegroundState"
import { useSignOutCleanUp } from "./useSignOutCleanUp"

const READY_LIMIT = 3000

/** Every component in its states, for development and tests: no build for users opens it. */
const isGalleryWanted = BuildEnv.ENV !== "PROD" && launchPath === "/gallery"
const Gallery = lazy(() => import("@/screens/Gallery/Gallery"))

interface AppProps {
  onReady?: () => void
  onRender?: () => void
  onFirstRender?: () => void
}

/** Tells once that the app can be seen, at the latest when the limit has passed. */
const useReadySignal = (isReady: boolean, locale: string, onReady?: () => void) => {
  const latest = useRef(onReady)
  latest.current = onReady
  const isSent = useRef(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another locale gives it new time
  useEffect(() => {
    const send = () => {
      if (!isSent.current) latest.current?.()
      isSent.current = true
    }
    if (isReady) return send()
    const timer = setTimeout(send, READY_LIMIT)
    return () => clearTimeout(timer)
  }, [isReady, locale])
}

const useConsentQuestion = (locale: string) => {
  const { preference, granularSettings } = useDmaConsent()
  const [isShown, setIsShown] = useState(false)
  const isDue = !!locale && !preference && granularSettings.isEeaUser
  useEffect(() => {
    if (isDue) setIsShown(true)
  }, [isDue])
  return { isVisible: isShown, onClose: () => setIsShown(false) }
}

export const App = ({ onReady, onRender, onFirstRender }: AppProps) => {
  const isLogged = useAppSelector(({ auth }) => auth.isLogged)
  const locale = useAppSelector(({ localization }) => localization.locale)
  const hasFonts = useAppFonts()
  const { isLoading } = useTokens({ enabled: isLogged })
  const consentQuestion = useConsentQuestion(locale)

  useUpdateDateLocale()
  useSetLocale()
  useForegroundState()
  useSignOutCleanUp(isLogged)
  useReadySignal(!!locale && hasFonts && !(isLogged && isLoading), locale, onReady)
  useEffect(openLaunchScreen, [])
  useEffect(() => {
    void registerTask()
  }, [])
  useEffect(() => onRender?.(), [onRender])

  if (!locale) return null
  if (isGalleryWanted)
    return (
      <Suspense fallback={null}>
        <Gallery />
      </Suspense>
    )
  return (
    <>
      <AppNavigator onFirstRender={onFirstRender} />
      <AfterFirstDraw>
        <VersionAlert />
        <ApiErrorAlert />
        <DmaConsentModal {...consentQuestion} />
      </AfterFirstDraw>
    </>
  )
}
