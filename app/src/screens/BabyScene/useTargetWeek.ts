import { useLayoutEffect, useState } from "react"

import { useScreenFocus } from "@/api/http/screenFocus"
import { useDebouncedCallback } from "@/platform/device/clock"

const STILL_TIME = 150

/** The week that the arrows point at. The scene follows once they have stood still. */
export const useTargetWeek = (week: number, onChange: (week: number) => void) => {
  const [target, setTarget] = useState(week)
  const isInFront = useScreenFocus()
  const follow = useDebouncedCallback(onChange, STILL_TIME)
  useLayoutEffect(() => {
    setTarget(week)
    // A late move would bring this screen back over the one that was opened meanwhile.
    if (!isInFront) follow.cancel()
  }, [week, isInFront, follow])

  const move = (next: number) => {
    setTarget(next)
    follow(next)
  }
  return [target, move] as const
}
