import { useEffect, useState } from "react"

import { getDayText } from "@/domain/dates"
import { useScreenParams } from "@/navigation/useScreenParams"

import type { Split } from "./split/useSplit"

const OPENING_DELAY = 200

/** The day whose detail stands below the months. One that the screen is opened for rises by itself. */
export const useSelectedDay = ({ openTo }: Split) => {
  const { initialDay } = useScreenParams<{ initialDay: string }>()
  const [day, setDay] = useState(initialDay ?? getDayText())

  useEffect(() => {
    if (!initialDay) return
    setDay(initialDay)
    const timer = setTimeout(() => openTo("50%"), OPENING_DELAY)
    return () => clearTimeout(timer)
  }, [initialDay, openTo])

  return [day, setDay] as const
}
