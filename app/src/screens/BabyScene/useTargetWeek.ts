import { useState } from "react"

import { useDebouncedCallback } from "@/platform/device/clock"

const STILL_TIME = 150

/** The week that the arrows point at. The scene follows once they have stood still. */
export const useTargetWeek = (week: number, onChange: (week: number) => void) => {
  const [target, setTarget] = useState(week)
  const follow = useDebouncedCallback(onChange, STILL_TIME)
  const move = (next: number) => {
    setTarget(next)
    follow(next)
  }
  return [target, move] as const
}
