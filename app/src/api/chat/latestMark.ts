import { useCallback, useEffect, useRef } from "react"

const DELAY_MS = 1_000

/**
 * Tells how far a conversation has been read: a second after the last mark, or as soon as it is left.
 * Only the latest mark is sent, and an earlier time never follows a later one.
 */
export const useLatestMark = <Mark>(send: (mark: Mark) => void) => {
  const latest = useRef({ time: 0, mark: undefined as Mark | undefined })
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const sendNow = useCallback(() => {
    if (timer.current === undefined) return
    clearTimeout(timer.current)
    timer.current = undefined
    send(latest.current.mark as Mark)
  }, [send])
  useEffect(() => sendNow, [sendNow])

  return useCallback(
    (date: number | string, mark: Mark) => {
      const time = new Date(date).getTime()
      if (!(time > latest.current.time)) return
      clearTimeout(timer.current)
      latest.current = { time, mark }
      timer.current = setTimeout(sendNow, DELAY_MS)
    },
    [sendNow],
  )
}
