import { useEffect, useRef } from "react"

import { resetAnalytics } from "@/analytics/client"
import { setBearers } from "@/api/session/bearers"
import { clearCredentials } from "@/api/session/credentials"
import { cancelAllNotifications, deletePushToken } from "@/platform/notifications/notifications"
import { captureException, unsetSentryUser } from "@/platform/vendors/crashReporting"
import { store } from "@/store/store"

/** Removes everything of the session from the phone when it ends. */
export const useSignOutCleanUp = (isLogged: boolean) => {
  const wasLogged = useRef(isLogged)
  useEffect(() => {
    const hasEnded = wasLogged.current && !isLogged
    wasLogged.current = isLogged
    if (!hasEnded) return
    setBearers("")
    unsetSentryUser()
    // A lapsed session asks for a code next, which needs the stored e-mail and password.
    const keepAccount = store.getState().auth.password
    for (const step of [
      resetAnalytics(),
      clearCredentials({ keepAccount }),
      deletePushToken(),
      cancelAllNotifications(),
    ])
      step.catch(captureException)
  }, [isLogged])
}
