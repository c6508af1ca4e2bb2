import { useEffect, useRef, useSyncExternalStore } from "react"

import { getDayText, localDate } from "@/domain/dates"

import { useAppSelector } from "./hooks"
import { APP_STATE } from "./slices/appState"

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

const waitForMidnight = () => {
  const midnight = localDate().add(1, "day").startOf("day").valueOf()
  timer = setTimeout(() => {
    for (const tell of [...listeners]) tell()
    waitForMidnight()
  }, midnight - Date.now())
}

/** One timer serves all who listen. */
const listenForMidnight = (listener: () => void) => {
  if (listeners.size === 0) waitForMidnight()
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
    if (listeners.size === 0) clearTimeout(timer)
  }
}

const getToday = () => getDayText()
/** Not every engine knows the name of its zone; winter and summer time tell it apart. */
const getTimeZone = () => {
  const year = new Date().getFullYear()
  return [0, 6].map(month => new Date(year, month).getTimezoneOffset()).join()
}

/** Timers stand still in the background: whoever comes back looks at the clock again. */
const useReturnToFront = () =>
  useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)

/**
 * Today, read anew at midnight and whenever the app comes to the front. `onNewDay` hears of each
 * change.
 */
export const useRefreshEveryDay = (onNewDay?: () => void) => {
  useReturnToFront()
  const today = useSyncExternalStore(listenForMidnight, getToday)
  const known = useRef(today)

  useEffect(() => {
    if (known.current === today) return
    known.current = today
    onNewDay?.()
  })
  return today
}

/** Tells the device's time zones apart; read anew whenever the app comes to the front, as after a flight. */
export const useTimeZone = () => {
  useReturnToFront()
  return getTimeZone()
}
