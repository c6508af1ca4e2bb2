import { useEffect, useRef } from "react"

/** In ms: the move that opens a screen is over by then. */
const MOVE_TIME = 300

/** Answers how to call it off. */
const whenIdle = (run: () => void) => {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback !== "function") {
    const timer = setTimeout(run, MOVE_TIME)
    return () => clearTimeout(timer)
  }
  const task = requestIdleCallback(run, { timeout: 1000 })
  return () => cancelIdleCallback(task)
}

/** For screens that only wait: leaves by `redirect` once it is known where to. */
export const useRedirection = (isReady: boolean, redirect: () => void) => {
  const latest = useRef(redirect)
  latest.current = redirect

  useEffect(() => {
    // Not in the middle of the move that opens this screen.
    if (isReady) return whenIdle(() => latest.current())
  }, [isReady])
}
