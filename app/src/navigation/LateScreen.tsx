/*
 * Shows a screen whose code is loaded separately, with a placeholder until it is there. The object
 * from createScreenCode keeps the loaded component outside React, so a screen prepared ahead is
 * drawn at once, without a load. Otherwise LateScreen starts loading after mounting, hands
 * failures to the waiting view and redraws on success.
 */
import { type ComponentType, useCallback, useEffect, useState } from "react"

import { useLostNetwork } from "@/api/http/useLostNetwork"
import { Loaded } from "@/design/Loaded"
import { captureException } from "@/platform/vendors/crashReporting"

import { loadPart, loadPatiently } from "./loadPatiently"
import { ScreenPlaceholder } from "./ScreenPlaceholder"
import { AfterDelay } from "./ScreenSuspense"

export type LoadScreen = () => Promise<{ default: ComponentType }>

interface WaitingProps {
  /** The failure of the last attempt; more attempts may follow. */
  failure: unknown
  onRetry: () => void
}

const Waiting = ({ failure, onRetry }: WaitingProps) => {
  const lostNetwork = useLostNetwork()
  const reading = {
    isLoading: !failure,
    isLoadingError: !!failure,
    failureReason: lostNetwork ?? failure,
    refetch: onRetry,
  }
  return (
    <ScreenPlaceholder>
      <Loaded reading={reading} />
    </ScreenPlaceholder>
  )
}

/** The code of a screen, loaded when the screen is first opened, or ahead by `prepare`. */
export const createScreenCode = (load: LoadScreen) => {
  const code = {
    Screen: undefined as ComponentType | undefined,
    prepare: async () => {
      // A failed load leaves `Screen` undefined, so the next call tries again. Once it is set,
      // further calls load nothing.
      code.Screen ??= (await loadPart(load)).default
    },
  }
  return code
}

export type ScreenCode = ReturnType<typeof createScreenCode>

export const LateScreen = ({ code }: { code: ScreenCode }) => {
  const [failure, setFailure] = useState<unknown>()
  // The value is never read. Setting it forces the redraw that finds `code.Screen`, a plain field
  // that React doesn't watch.
  const [, setIsThere] = useState(!!code.Screen)
  const start = useCallback(() => {
    setFailure(undefined)
    loadPatiently(code.prepare, setFailure).then(() => setIsThere(true), captureException)
  }, [code])
  useEffect(() => {
    if (!code.Screen) start()
  }, [code, start])

  if (code.Screen) return <code.Screen />
  return (
    <AfterDelay>
      <Waiting failure={failure} onRetry={start} />
    </AfterDelay>
  )
}
