/*
 * Draws the plus and minus buttons that change a value on a press and, while held, again and
 * again. A hold of 500 ms starts an interval that ticks until the button is let go or unmounted.
 */
import { useCallback, useEffect, useRef } from "react"

import { IconButton, type IconButtonProps } from "@/design/IconButton"

const LONG_PRESS_DELAY = 500
const REPEAT_INTERVAL = 100

type ModifyValueButtonProps = Omit<IconButtonProps, "name"> & {
  /** Called again and again while the button is held. */
  onLongPressInterval: () => void
}

const ModifyValueButton = ({
  onLongPressInterval,
  ...props
}: ModifyValueButtonProps & Pick<IconButtonProps, "name">) => {
  const latest = useRef(onLongPressInterval)
  // The interval outlives renders, so it reads the newest callback here; otherwise each tick would
  // call the one from the render in which the hold began.
  latest.current = onLongPressInterval
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)
  const stop = useCallback(() => clearInterval(timer.current), [])
  useEffect(() => stop, [stop])

  return (
    <IconButton
      variant="secondary"
      size="lm"
      {...props}
      disableDebounce
      delayLongPress={LONG_PRESS_DELAY}
      onLongPress={() => {
        stop()
        timer.current = setInterval(() => latest.current(), REPEAT_INTERVAL)
      }}
      onPressOut={stop}
    />
  )
}

export const AddValueButton = (props: ModifyValueButtonProps) => (
  <ModifyValueButton {...props} name="add" />
)

export const RemoveValueButton = (props: ModifyValueButtonProps) => (
  <ModifyValueButton {...props} name="remove" />
)
