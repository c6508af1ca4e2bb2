import { useEffect, useRef } from "react"

import { useTokens } from "@/api/session/tokens"
import { useAppSelector } from "@/store/hooks"
import { useSetLocale } from "@/store/localeHooks"

import { registerTask } from "./bundleUpdateTask"
import { useForegroundState } from "./useForegroundState"
import { useSignOutCleanUp } from "./useSignOutCleanUp"

const READY_LIMIT = 3000

/** Reports once that the app is visible, or that the time limit has passed. */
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

interface AppCareProps {
  hasFonts: boolean
  onReady?: () => void
}

/** Keeps session, language and device in step while the app runs. */
export const AppCare = ({ hasFonts, onReady }: AppCareProps) => {
  const isLogged = useAppSelector(({ auth }) => auth.isLogged)
  const locale = useAppSelector(({ localization }) => localization.locale)
  const { isLoading } = useTokens({ enabled: isLogged })

  useSetLocale()
  useForegroundState()
  useSignOutCleanUp(isLogged)
  useReadySignal(!!locale && hasFonts && !(isLogged && isLoading), locale, onReady)
  useEffect(() => {
    void registerTask()
  }, [])
  return null
}
