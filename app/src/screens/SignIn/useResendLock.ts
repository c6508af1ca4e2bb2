/*
 * Holds a lock that each send renews for a time growing with the square root of the sends so far.
 */
import { useCallback, useEffect, useRef, useState } from "react"

const FIRST_WAIT = 5_000
const LONGEST_WAIT = 30_000

/**
 * Gives 5000 ms for the first send, 10000 for the fourth, and 30000 from the 36th on.
 */
export const getResendWait = (count: number) =>
  Math.min(LONGEST_WAIT, FIRST_WAIT * Math.sqrt(count))

/** Blocks sending another SMS for a while, longer each time. */
export const useResendLock = () => {
  const [isLocked, setIsLocked] = useState(false)
  const count = useRef(0)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const lock = useCallback(() => {
    count.current += 1
    setIsLocked(true)
    clearTimeout(timer.current)
    timer.current = setTimeout(setIsLocked, getResendWait(count.current), false)
  }, [])
  return { isLocked, lock }
}
