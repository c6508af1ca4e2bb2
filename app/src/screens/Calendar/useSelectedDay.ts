import { useEffect, useState } from "react"

import { getDayText } from "@/domain/dates"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import type { Split } from "./split/useSplit"

const OPENING_DELAY = 200

/** The day whose detail stands below the months. One that the screen is opened for rises by itself. */
export const useSelectedDay = ({ openTo }: Split) => {
  const params = useScreenParams(JOURNALING_STACK.CHILD_CALENDAR)
  const [day, setDay] = useState(params.initialDay ?? getDayText())

  // Asked for the same day again, the open calendar has new parameters, too.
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
