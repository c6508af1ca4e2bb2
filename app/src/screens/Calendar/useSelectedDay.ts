import { useEffect, useState } from "react"

import { getDayText } from "@/domain/dates"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import type { Split } from "./split/useSplit"

const OPENING_DELAY = 200

/**
 * The selected day, whose details are shown below the months. They open at once for a day in the
 * parameters.
 */
export const useSelectedDay = ({ openTo }: Split) => {
  const params = useScreenParams(JOURNALING_STACK.CHILD_CALENDAR)
  const [day, setDay] = useState(params.initialDay ?? getDayText())

  // Parameters are also new when the same day is requested again.
  useEffect(() => {
    if (params.initialDay) setDay(params.initialDay)
  }, [params])

  useEffect(() => {
    if (!params.initialDay) return
    const timer = setTimeout(() => openTo("50%"), OPENING_DELAY)
    return () => clearTimeout(timer)
  }, [params, openTo])

  return [day, setDay] as const
}
