import { useCallback, useState } from "react"

import { useIsOpen } from "./useIsOpen"

/** Repeats a step that fails each time the user wants to. Nothing follows once the screen is left. */
export const useInsistence = () => {
  const [retry, setRetry] = useState<() => void>()
  const isOpen = useIsOpen()

  const insist = useCallback(
    async <Result>(step: () => Promise<Result>): Promise<Result> => {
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
    },
    [isOpen],
  )

  return { insist, retry }
}
