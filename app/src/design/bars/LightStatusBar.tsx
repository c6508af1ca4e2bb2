import { NavigationContext } from "@react-navigation/native"
import { useContext, useEffect, useState } from "react"
import { StatusBar } from "react-native"

/**
 * Turns the clock and battery white while this page or modal is in front. For pages that are dark
 * at their top.
 */
export const LightStatusBar = () => {
  const navigation = useContext(NavigationContext)
  const [isInFront, setIsInFront] = useState(() => navigation?.isFocused() ?? true)
  useEffect(() => {
    if (!navigation) return
    const removers = [
      navigation.addListener("focus", () => setIsInFront(true)),
      navigation.addListener("blur", () => setIsInFront(false)),
    ]
    return () => {
      for (const remove of removers) remove()
    }
  }, [navigation])
  return isInFront && <StatusBar barStyle="light-content" />
}
