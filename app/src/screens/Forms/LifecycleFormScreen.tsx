import type { FormResult } from "@/api/forms"
import { useAppStore } from "@/store/hooks"
import { formRunnerCreators } from "@/store/slices/formRunner"

import { useDisableBackButton, useWebBackPrompt } from "../shared/backButton"
import { getFormActions } from "./formActions"
import { LifecycleFormRunner } from "./LifecycleFormRunner"
import type { useLifecycleFormActions } from "./useLifecycleFormActions"

type Handler = ReturnType<typeof useLifecycleFormActions>

interface LifecycleFormScreenProps extends Partial<Handler> {
  slug: string
  handleActions: Handler["handleActions"]
  /** For a series without a screen to go back to. */
  onLeave?: () => void
}

/** Runs a questionnaire, then opens what its answers lead to. */
export const LifecycleFormScreen = ({
  slug,
  handleActions,
  isSubmitting,
  onLeave,
}: LifecycleFormScreenProps) => {
  const store = useAppStore()
  useDisableBackButton()
  useWebBackPrompt()

  const handleResult = ({ id, tags }: FormResult) => {
    // After a failure of the next step it is tried again, with the same answers.
    if (store.getState().formRunner.formAnswersIds.at(-1) !== id)
      store.dispatch(formRunnerCreators.addFormAnswersId(id))
    const actions = getFormActions(tags)
    store.dispatch(formRunnerCreators.setCurrentFormActions(actions))
    return handleActions(actions)
  }

  return (
    <LifecycleFormRunner
      slug={slug}
      isSubmitting={isSubmitting}
      onSuccess={handleResult}
      onLeave={onLeave}
    />
  )
}
