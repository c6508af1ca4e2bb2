/*
 * Keeps the children unrendered until remote config, the session read and the applied language
 * have all been true in one render, then latches open in local state.
 */
import { type PropsWithChildren, useEffect, useState } from "react"

import { useAppSelector } from "@/store/hooks"

import { restoreSession } from "./restoreSession"
import { useRemoteConfigReady } from "./useRemoteConfigReady"

const useSessionRead = () => {
  const [isRead, setIsRead] = useState(false)
  useEffect(() => {
    restoreSession().then(() => setIsRead(true))
  }, [])
  return isRead
}

/** Holds the app back until switches, session and language are known. Once open it stays open. */
export const StartupGate = ({ children }: PropsWithChildren) => {
  const isConfigReady = useRemoteConfigReady()
  const isSessionRead = useSessionRead()
  const hasLanguage = useAppSelector(
    ({ appState, localization }) => appState.i18nLocale === localization.locale,
  )
  const [isOpen, setIsOpen] = useState(false)
  // Setting state while rendering makes React run the component again before its children; the
  // isOpen check ends that after one repeat.
  if (!isOpen && isConfigReady && isSessionRead && hasLanguage) setIsOpen(true)
  return isOpen ? children : null
}
