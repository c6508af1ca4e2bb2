import { useRef } from "react"
import { isDeepEqual } from "./isDeepEqual.ts"

/**
 * Returns the same value as long as new ones equal it, for callers that create it in each render.
 */
export const useMemoizedInput = <Value>(value: Value): Value => {
  const remembered = useRef(value)
  if (!isDeepEqual(remembered.current, value)) remembered.current = value
  return remembered.current
}
