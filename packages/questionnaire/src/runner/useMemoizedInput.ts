import { useRef } from "react"
import { isDeepEqual } from "./isDeepEqual.ts"

/** The same value for as long as the new ones equal it, so that a caller may build it each time. */
export const useMemoizedInput = <Value>(value: Value): Value => {
  const remembered = useRef(value)
  if (!isDeepEqual(remembered.current, value)) remembered.current = value
  return remembered.current
}
