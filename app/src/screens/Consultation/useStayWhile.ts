import { useNavigation } from "@react-navigation/native"
import { useEffect } from "react"

import { useOverrideBackButton } from "../shared/backButton"

/** Neither the phone's back button nor a swipe closes the screen while an answer is awaited. */
export const useStayWhile = (isBusy: boolean) => {
  const navigation = useNavigation()
  useOverrideBackButton(() => isBusy)
  useEffect(() => navigation.setOptions({ gestureEnabled: !isBusy }), [navigation, isBusy])
}
