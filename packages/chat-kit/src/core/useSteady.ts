import { useCallback, useRef } from "react"

/**
 * Returns a function that never changes and calls the latest handler; undefined while there is
 * none.
 */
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

/** Returns the same record as long as its content is equal. */
export const useSteadyRecord = <Value extends object>(value: Value): Value => {
  const kept = useRef(value)
  if (kept.current !== value && JSON.stringify(kept.current) !== JSON.stringify(value)) {
    kept.current = value
  }
  return kept.current
}
