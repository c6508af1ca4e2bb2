import { useCallback, useEffect, useRef, useState } from "react"

/** Repeats a step that fails each time the user wants to. Nothing follows once the screen is left. */
export const useInsistence = () => {
  const [retry, setRetry] = useState<() => void>()
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const insist = useCallback(async <Result>(step: () => Promise<Result>): Promise<Result> => {
    for (;;) {
      const result = await step().then(
        value => ({ value }),
        () => undefined,
      )
      if (!isOpen.current) return new Promise(() => {})
      if (result) return result.value
      await new Promise<void>(resolve => setRetry(() => resolve))
      setRetry(undefined)
    }
  }, [])

  return { insist, retry }
}
