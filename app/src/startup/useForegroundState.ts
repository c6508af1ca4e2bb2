import { focusManager } from "@tanstack/react-query"
import { useEffect } from "react"

import { onAppStateChange } from "@/platform/device/appState"
import { useAppDispatch } from "@/store/hooks"
import { appStateCreators } from "@/store/slices/appState"

/** Tells the cache and the store whether the app is in front. */
export const useForegroundState = () => {
  const dispatch = useAppDispatch()
  useEffect(
    () =>
      onAppStateChange(state => {
        focusManager.setFocused(state === "active")
        dispatch(appStateCreators.updateAppState(state))
      }),
    [dispatch],
  )
}
