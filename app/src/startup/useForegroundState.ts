import { focusManager } from "@tanstack/react-query"
import { useEffect } from "react"

import { onAppStateChange } from "@/platform/device/appState"
import { clearShownNotifications } from "@/platform/notifications/notifications"
import { useAppDispatch } from "@/store/hooks"
import { appStateCreators } from "@/store/slices/appState"

/** Keeps cache, notifications and store in step with whether the app is in front. */
export const useForegroundState = () => {
  const dispatch = useAppDispatch()
  useEffect(
    () =>
      onAppStateChange(state => {
        const isActive = state === "active"
        focusManager.setFocused(isActive)
        if (isActive) void clearShownNotifications()
        dispatch(appStateCreators.updateAppState(state))
      }),
    [dispatch],
  )
}
