import { useCallback, useRef } from "react"

/** The same function for as long as there is one, whichever the host hands over last. */
export const useSteadyHandler = <Arguments extends unknown[]>(
  handler: ((...values: Arguments) => unknown) | undefined,
): ((...values: Arguments) => void) | undefined => {
  const latest = useRef(handler)
  latest.current = handler
  const steady = useCallback((...values: Arguments) => {
    latest.current?.(...values)
  }, [])
  return handler && steady
}

/** The same record for as long as it says the same. */
export const useSteadyRecord = <Value extends object>(value: Value): Value => {
  const kept = useRef(value)
  if (kept.current !== value && JSON.stringify(kept.current) !== JSON.stringify(value)) {
    kept.current = value
  }
  return kept.current
}
