import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { getFailureKey } from "@/api/http/failureTexts"
import { usePopup } from "@/design/overlays/Popup"
import type { FormAction } from "@/store/slices/formRunner"

import { useWrappedFormRunnerActions } from "./formHandlers"
import type { FormType } from "./useLifecycleFormActions"

/**
 * Carries out the actions that follow a screen. A failure is shown, and the screen's button tries
 * again.
 */
export const useNextActions = (formType?: FormType) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const { handleActions } = useWrappedFormRunnerActions(formType)
  const [isLoading, setIsLoading] = useState(false)
  const running = useRef<Promise<boolean>>(undefined)

  const attempt = async (actions: readonly FormAction[]) => {
    setIsLoading(true)
    try {
      await handleActions(actions)
      return true
    } catch (error) {
      displayText(t(getFailureKey(error)), "error")
      return false
    } finally {
      setIsLoading(false)
      running.current = undefined
    }
  }

  /** Ignores a second press. Resolves with whether the actions have succeeded. */
  const run = (actions: readonly FormAction[]) => {
    running.current ??= attempt(actions)
    return running.current
  }

  return { run, isLoading }
}
