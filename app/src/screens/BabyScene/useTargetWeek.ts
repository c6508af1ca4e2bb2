import { useLayoutEffect, useState } from "react"

import { useScreenFocus } from "@/api/http/screenFocus"
import { useDebouncedCallback } from "@/platform/device/clock"

const STILL_TIME = 150

/**
 * The week chosen with the arrows. `onChange` is called once the user has stopped pressing them.
 */
export const useTargetWeek = (week: number, onChange: (week: number) => void) => {
  const [target, setTarget] = useState(week)
  const isInFront = useScreenFocus()
  const follow = useDebouncedCallback(onChange, STILL_TIME)
  useLayoutEffect(() => {
    setTarget(week)
    // A late change would bring this screen back over the next one.
    if (!isInFront) follow.cancel()
  }, [week, isInFront, follow])

  const move = (next: number) => {
    setTarget(next)
    follow(next)
  }
  return [target, move] as const
}
