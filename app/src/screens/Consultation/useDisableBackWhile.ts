import { useNavigation } from "@react-navigation/native"
import { useEffect } from "react"

import { useOverrideBackButton } from "../shared/backButton"

/** Disables the phone's back button and the back gesture while a request is running. */
export const useDisableBackWhile = (isBusy: boolean) => {
  const navigation = useNavigation()
  useOverrideBackButton(() => isBusy)
  useEffect(() => navigation.setOptions({ gestureEnabled: !isBusy }), [navigation, isBusy])
}
