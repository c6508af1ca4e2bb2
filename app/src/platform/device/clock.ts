import { useEffect, useMemo, useRef, useState } from "react"

/** Calls a function once for a burst of calls, with the arguments of the last one. */
export const debounce = <Arguments extends unknown[]>(
  run: (...args: Arguments) => void,
  delay: number,
) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...args: Arguments) => {
    clearTimeout(timer)
    timer = setTimeout(run, delay, ...args)
  }
}

interface DebounceOptions {
  /** Call at the beginning of a burst. */
  leading?: boolean
  /** Call at the end of a burst. */
  trailing?: boolean
}

/** A stable function that calls the latest callback once per burst; `cancel` drops a pending call. */
export const useDebouncedCallback = <Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  delay: number,
  { leading = false, trailing = true }: DebounceOptions = {},
) => {
  const latest = useRef(callback)
  useEffect(() => {
    latest.current = callback
  })

  const debounced = useMemo(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    let pending: Arguments | undefined
    const end = () => {
      timer = undefined
      if (pending) latest.current(...pending)
      pending = undefined
    }
    const call = (...args: Arguments) => {
      if (leading && !timer) latest.current(...args)
      else if (trailing) pending = args
      clearTimeout(timer)
      timer = setTimeout(end, delay)
    }
    const cancel = () => {
      clearTimeout(timer)
      timer = undefined
      pending = undefined
    }
    return Object.assign(call, { cancel })
  }, [delay, leading, trailing])

  useEffect(() => debounced.cancel, [debounced])
  return debounced
}

/** The time in ms since 1970, updated at each interval and when `isRunning` turns true. */
export const useNow = (interval: number, isRunning = true) => {
  const [now, setNow] = useState(Date.now)
  const wasStopped = useRef(false)
  useEffect(() => {
    if (!isRunning) {
      wasStopped.current = true
      return
    }
    const read = () => setNow(Date.now())
    if (wasStopped.current) read()
    const timer = setInterval(read, interval)
    return () => clearInterval(timer)
  }, [interval, isRunning])
  return now
}
