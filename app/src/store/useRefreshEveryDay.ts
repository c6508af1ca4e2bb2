import { useEffect, useRef } from "react"

import { getDayText } from "@/domain/dates"

import { useAppSelector } from "./hooks"
import { APP_STATE } from "./slices/appState"

/**
 * Returns today's day text, updated when the app comes to the front. Calls `onNewDay` when it has
 * changed.
 */
export const useRefreshEveryDay = (onNewDay?: () => void) => {
  useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  const today = getDayText()
  const known = useRef(today)

  useEffect(() => {
    if (known.current === today) return
    known.current = today
    onNewDay?.()
  })
  return today
}
