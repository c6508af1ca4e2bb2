import { useCallback, useEffect, useRef, useState } from "react"

import { onAppStateChange } from "@/platform/device/appState"
import {
  applyUpdate,
  canUpdateScript,
  checkForUpdate,
  fetchUpdate,
} from "@/platform/start/scriptUpdates"
import { captureException } from "@/platform/vendors/crashReporting"
import { flushStore } from "@/store/store"

/** In ms. Returning after this long in the background looks for an update again. */
const UPDATE_BACKGROUND_MINIMUM_TIME = 1_800_000
const UPDATE_CHECK_TIMEOUT = 900_000
/**
 * In ms. An update that is loaded later than this after the app was ready waits for the next start.
 */
const UPDATE_READY_TIMEOUT = 5000

const within = async <Result>(work: Promise<Result>, limit: number) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limitation = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error("The update took too long")), limit)
  })
  return Promise.race([work, limitation]).finally(() => clearTimeout(timer))
}

/** Calls back when the app returns after a long time in the background. */
const onLateReturn = (callback: () => void) => {
  let leftAt: number | undefined
  return onAppStateChange(state => {
    if (state === "background") leftAt = Date.now()
    if (state !== "active" || !leftAt) return
    if (Date.now() - leftAt > UPDATE_BACKGROUND_MINIMUM_TIME) callback()
    leftAt = undefined
  })
}

type Phase = "idle" | "checking" | "loading" | "fetched"

/**
 * Looks for a new script at the start and after a long absence, and tells when to restart with it.
 */
export const useBundleUpdate = ({ isAnimating }: { isAnimating: boolean }) => {
  /** When the app could first be used, in milliseconds since 1970. */
  const isReady = useRef<number>(undefined)
  const [phase, setPhase] = useState<Phase>(canUpdateScript ? "checking" : "idle")

  const update = useCallback(async () => {
    try {
      setPhase("checking")
      if (!(await within(checkForUpdate(), UPDATE_CHECK_TIMEOUT))) return setPhase("idle")
      setPhase("loading")
      const isNew = await within(fetchUpdate(), UPDATE_CHECK_TIMEOUT)
      const isInUse = isReady.current && Date.now() - isReady.current > UPDATE_READY_TIMEOUT
      setPhase(isNew && !isInUse ? "fetched" : "idle")
    } catch (error) {
      captureException(error)
      setPhase("idle")
    }
  }, [])

  useEffect(() => {
    if (!canUpdateScript) return
    void update()
    return onLateReturn(() => {
      isReady.current = Date.now()
      void update()
    })
  }, [update])

  const onReloadReady = useCallback(async () => {
    try {
      await flushStore()
      await applyUpdate()
    } catch (error) {
      captureException(error)
      setPhase("idle")
    }
  }, [])

  return {
    isReady,
    isCheckingForUpdate: phase === "checking",
    isLoading: phase === "loading" || phase === "fetched",
    shouldReload: phase === "fetched" && !isAnimating,
    onReloadReady,
  }
}
