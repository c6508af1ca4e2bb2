import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { getFailureKey } from "@/api/http/failureTexts"
import { usePopup } from "@/design/overlays/Popup"
import type { FormAction } from "@/store/slices/formRunner"

import { useWrappedFormRunnerActions } from "./formHandlers"
import type { FormType } from "./useLifecycleFormActions"

/** Runs what follows a screen. A failure is told, and the screen's button tries again. */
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

  /** Once for two presses. Answers whether it went on. */
  const run = (actions: readonly FormAction[]) => {
    running.current ??= attempt(actions)
    return running.current
  }

  return { run, isLoading }
}
