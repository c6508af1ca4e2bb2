import { NavigationContext } from "@react-navigation/native"
import { useContext, useEffect, useState } from "react"
import { StatusBar } from "react-native"

/** White clock and battery while a page, or a modal, that is dark at its top is in front. */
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
