import { useCallback, useState } from "react"

import { useWhenInFront } from "@/api/http/screenFocus"

/**
 * Runs a step again after a failure, each time the user asks for it. Stops when the screen is
 * closed.
 */
export const useRetriedStep = () => {
  const [stop, setStop] = useState<{ failure: unknown; onRetry: () => void }>()
  const whenInFront = useWhenInFront()

  const insist = useCallback(
    async <Result>(step: () => Promise<Result>): Promise<Result> => {
      for (;;) {
        try {
          return await whenInFront(step())
        } catch (failure) {
          await new Promise<void>(onRetry => setStop({ failure, onRetry }))
          setStop(undefined)
        }
      }
    },
    [whenInFront],
  )

  /** Props for the `LoaderWithStatusComponent` that shows the failure. */
  const alert = { isLoading: false, isError: !!stop, ...stop }
  return { insist, alert }
}
