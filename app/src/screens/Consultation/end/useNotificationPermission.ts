import { useCallback, useEffect, useState } from "react"

import { hasNotificationPermission } from "@/navigation/push"

/** Whether the user allows notifications; undefined until it is known. */
export const useNotificationPermission = (enabled: boolean) => {
  const [isGranted, setIsGranted] = useState<boolean>()
  const checkPerm = useCallback(() => {
    if (enabled) hasNotificationPermission().then(setIsGranted, () => {})
  }, [enabled])
  useEffect(checkPerm, [checkPerm])
  return isGranted
}
