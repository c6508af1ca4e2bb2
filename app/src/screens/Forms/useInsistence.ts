import { useCallback, useState } from "react"

import { useWhenInFront } from "@/api/http/screenFocus"

/** Repeats a step that fails each time the user wants to. Nothing follows once the screen is left. */
export const useInsistence = () => {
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

  /** For the `LoaderWithStatusComponent` that tells of it. */
  const alert = { isLoading: false, isError: !!stop, ...stop }
  return { insist, alert }
}
