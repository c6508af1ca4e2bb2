import { useFocusEffect } from "@react-navigation/native"
import { useCallback, useEffect, useRef } from "react"

import { onBackPress } from "@/platform/device/backControl"
import { askBeforeLeaving } from "@/platform/page/leavePrompt"

/**
 * Handles the phone's back button while the screen is in front. Return true to keep the app from
 * going back.
 */
export const useOverrideBackButton = (handler: () => boolean) => {
  const latest = useRef(handler)
  latest.current = handler
  useFocusEffect(useCallback(() => onBackPress(() => latest.current()), []))
}

const doNothing = () => true

export const useDisableBackButton = () => useOverrideBackButton(doNothing)

/** Makes a browser ask before the page is closed. */
export const useWebBackPrompt = () => useEffect(askBeforeLeaving, [])
