import { focusManager } from "@tanstack/react-query"
import { useEffect } from "react"

import { onAppStateChange } from "@/platform/appState"
import { cancelAllNotifications } from "@/platform/notifications"
import { appStateCreators } from "@/store/appState"
import { useAppDispatch } from "@/store/hooks"

/** Keeps cache, notifications and store in step with whether the app is in front. */
export const useForegroundState = () => {
  const dispatch = useAppDispatch()
  useEffect(
    () =>
      onAppStateChange(state => {
        const isActive = state === "active"
        focusManager.setFocused(isActive)
        if (isActive) void cancelAllNotifications()
        dispatch(appStateCreators.updateAppState(state))
      }),
    [dispatch],
  )
}
