import { NavigationContext } from "@react-navigation/native"
import { useCallback, useContext, useSyncExternalStore } from "react"

/** Whether the screen around the caller is in front. Outside of any screen it always is. */
export const useScreenFocus = () => {
  const navigation = useContext(NavigationContext)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [
        navigation?.addListener("focus", onChange),
        navigation?.addListener("blur", onChange),
      ]
      return () => {
        for (const stop of stops) stop?.()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true)
}
