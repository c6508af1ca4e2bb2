import { useEffect, useRef } from "react"

/** For screens that only wait: leaves by `redirect` once it is known where to. */
export const useRedirection = (isReady: boolean, redirect: () => void) => {
  const latest = useRef(redirect)
  latest.current = redirect

  useEffect(() => {
    if (!isReady) return
    // Not in the middle of the move that opens this screen.
    const task = requestIdleCallback(() => latest.current(), { timeout: 1000 })
    return () => cancelIdleCallback(task)
  }, [isReady])
}
