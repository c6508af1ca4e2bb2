/*
 * Overlays the player with buttons and turns the pause button's state into a hold, which stops the
 * clock of the current item. Whether a screen reader runs decides what is drawn: nothing if there
 * surely is none, visible buttons if there is one, and invisible but focusable ones if it isn't
 * known.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { useScreenReader } from "@/platform/device/screenReader"

import type { Holds } from "./playback"

interface StoryControlsProps {
  holds: Holds
  onPrevious: () => void
  onNext: () => void
  /**
   * Without it there is no close button.
   */
  onClose?: () => void
}

/**
 * Without the debounce, quick presses in a row all count, as when skipping several items.
 */
const ControlButton = (props: IconButtonProps) => (
  <IconButton {...props} variant="overlay" disableDebounce />
)

/**
 * Buttons that do the same as the gestures, for users of a screen reader or a keyboard. With a
 * screen reader, a story starts paused. In browsers, which don't tell whether there is one, the
 * buttons appear when they are focused.
 */
export const StoryControls = ({ holds, onPrevious, onNext, onClose }: StoryControlsProps) => {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const hasReader = useScreenReader()
  const [isPaused, setIsPaused] = useState(false)
  const [hasFocus, setHasFocus] = useState(false)
  // Follows the reader when it is turned on or off later, which replaces what the user chose with
  // the button. An unknown state counts as not paused.
  useEffect(() => setIsPaused(!!hasReader), [hasReader])
  // The hold has its own key, apart from the "background" one of the root. The cleanup releases
  // it, so no pause is left behind when the controls are unmounted.
  useEffect(() => {
    holds.set("button", isPaused)
    return () => holds.set("button", false)
  }, [holds, isPaused])

  // Compared with false on purpose: an unknown state must still render the buttons, or they could
  // never receive the focus that reveals them.
  if (hasReader === false) return null
  // While hidden, the row lets every touch through to the stories. When shown, only the buttons
  // catch touches, not the space between them.
  const isShown = hasReader || hasFocus
  return (
    <Stack.Row
      position="absolute"
      bottom={bottom + 16}
      left={8}
      right={8}
      justify="space-between"
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      style={{ zIndex: 1, opacity: isShown ? 1 : 0, pointerEvents: isShown ? "box-none" : "none" }}
    >
      <Stack gap={12}>
        <ControlButton
          name="chevron_left"
          aria-label={t("TOOLS.HOME.ACTIONS.PREVIOUS")}
          onPress={onPrevious}
        />
        <ControlButton
          name={isPaused ? "play_arrow_fill" : "pause_fill"}
          aria-label={t(isPaused ? "TOOLS.HOME.ACTIONS.RESUME" : "TOOLS.HOME.ACTIONS.PAUSE")}
          onPress={() => setIsPaused(!isPaused)}
        />
      </Stack>
      <Stack gap={12}>
        <ControlButton
          name="chevron_right"
          aria-label={t("TOOLS.HOME.ACTIONS.NEXT")}
          onPress={onNext}
        />
        {onClose && <ControlButton name="close" aria-label={t("COMMON.CLOSE")} onPress={onClose} />}
      </Stack>
    </Stack.Row>
  )
}
