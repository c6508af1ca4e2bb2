import { useCallback, useEffect, useRef, useState } from "react"

import { onAppStateChange } from "@/platform/appState"
import { captureException } from "@/platform/crashReporting"
import { reloadApp } from "@/platform/reload"
import { canUpdateScript, checkForUpdate, fetchUpdate } from "@/platform/scriptUpdates"

/** After this long in the background a return looks for an update again. */
const UPDATE_BACKGROUND_MINIMUM_TIME = 1_800_000
const UPDATE_CHECK_TIMEOUT = 900_000
/** An update that comes later than this after the app could be used waits for the next start. */
const UPDATE_READY_TIMEOUT = 5000

const within = <Result>(work: Promise<Result>, limit: number) =>
  Promise.race([
    work,
    new Promise<never>((_, fail) => {
      setTimeout(() => fail(new Error("The update took too long")), limit)
    }),
  ])

type Phase = "idle" | "checking" | "loading" | "fetched"

/** Looks for a new script at the start and after a long absence, and says when to reload with it. */
export const useBundleUpdate = ({ isAnimating }: { isAnimating: boolean }) => {
  /** When the app could first be used, in milliseconds since 1970. */
  const isReady = useRef<number>(undefined)
  const [phase, setPhase] = useState<Phase>(canUpdateScript ? "checking" : "idle")

  const update = useCallback(async () => {
    if (!canUpdateScript) return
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
    void update()
    let leftAt = 0
    return onAppStateChange(state => {
      if (state === "background") leftAt = Date.now()
      else if (
        state === "active" &&
        leftAt &&
        Date.now() - leftAt > UPDATE_BACKGROUND_MINIMUM_TIME
      ) {
        leftAt = 0
        isReady.current = undefined
        void update()
      }
    })
  }, [update])

  return {
    isReady,
    isCheckingForUpdate: phase === "checking",
    isLoading: phase === "loading" || phase === "fetched",
    shouldReload: phase === "fetched" && !isAnimating,
    onReloadReady: useCallback(() => {
      reloadApp().catch(error => {
        captureException(error)
        setPhase("idle")
      })
    }, []),
  }
}
