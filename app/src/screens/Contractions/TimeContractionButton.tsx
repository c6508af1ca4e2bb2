/*
 * Offers a start or an end button, both of which open the breathing screen. Which one appears
 * depends on whether the stored timer was running when the component mounted.
 */
import { useState } from "react"

import { useCheckIfPregnant } from "@/api/content/categories"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useAppStore } from "@/store/hooks"
import { isBeingTimed } from "@/store/slices/contractionTimer"
import { openTool } from "@/trackers/openTool"

import { EndContractionButton, StartContractionButton } from "./ContractionButton"

const openBreathing = () => openTool(JOURNALING_STACK.CONTRACTION_BREATHING_SCREEN)

/**
 * Starts timing a contraction, or returns to the one that was being timed when the app was closed.
 */
export const TimeContractionButton = () => {
  const { getState } = useAppStore()
  const isPregnant = useCheckIfPregnant()
  // Read once from the store without subscribing, so a contraction begun later doesn't switch the
  // button.
  const [isInterrupted, setIsInterrupted] = useState(() =>
    isBeingTimed(getState().contractionTimer),
  )
  return isInterrupted ? (
    <EndContractionButton
      onPress={() => {
        // Cleared before leaving, so the start button is there on return.
        setIsInterrupted(false)
        openBreathing()
      }}
    />
  ) : (
    <StartContractionButton disabled={!isPregnant} onPress={openBreathing} />
  )
}
