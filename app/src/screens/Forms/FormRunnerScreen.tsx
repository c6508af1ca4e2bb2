/*
 * Runs a questionnaire from the route's parameters, stores the answers and leaves. Finishing logs
 * the end of a programme step, builds the payload, saves it through insist and navigates only
 * after that. After an unknown error a programme's form is finished with the answers so far, while
 * other forms keep them and can be resumed.
 */
import type { RunData, RunError } from "@qel/questionnaire"
import type { FormAnswer } from "@qel/questionnaire/engine"
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"

import { logEndTherapyOffboarding, logEndTherapyOnboarding } from "@/analytics/accountEvents"
import { FORM_KEYS, useAnswerForm, useUpdateFormAnswer } from "@/api/forms"
import { THERAPY_DETAIL_QUERY_KEYS } from "@/api/therapies"
import { goBack, popTo } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { FormRunnerFromSlug } from "./FormRunnerFromSlug"
import { toPayload } from "./formAnswers"
import { useRetriedStep } from "./useRetriedStep"

/**
 * Read as optional below, so the screen has to cope with each one missing. The presence of
 * formAnswerId decides between replacing stored answers and creating new ones.
 */
export interface FormRunnerScreenParams {
  slug: string
  /** The chat message with the questionnaire, and its discussion. */
  discussionEventId: number
  discussionId: number
  /** Stored answers that are replaced, and final then. */
  formAnswerId: number | string | null
  redirectTo: "back" | "dashboard"
  /** The programme that the user follows, and its name. */
  therapyItemId: number | string
  therapySlug: string
  purpose: "onBoarding" | "offBoarding"
}

/**
 * Indexed by purpose, so the keys have to match its values.
 */
const LOG_END = { onBoarding: logEndTherapyOnboarding, offBoarding: logEndTherapyOffboarding }

/** A questionnaire outside the onboarding: of a programme, a chat or a link. */
const FormRunnerScreen = () => {
  const {
    slug = "",
    discussionEventId,
    discussionId,
    formAnswerId,
    redirectTo = "back",
    therapyItemId,
    therapySlug,
    purpose,
  } = useScreenParams(THERAPY_STACK.FORM_RUNNER_SCREEN)
  const client = useQueryClient()
  // Both mutations are set up on each render, as hooks can't be called conditionally. finish then
  // uses one of them.
  const create = useAnswerForm(slug, discussionId)
  const update = useUpdateFormAnswer(formAnswerId)
  const { insist, alert } = useRetriedStep()
  // Holds the answers at the time of the error and, while set, replaces the form with the error
  // view. An empty array counts as set too, so a crash before the first answer is still shown.
  const [brokenAt, setBrokenAt] = useState<readonly FormAnswer[]>()
  const [resumed, setResumed] = useState<readonly FormAnswer[]>()

  // A redirect to the dashboard needs the programme's id. Without one the screen just goes back.
  const leave = () => {
    if (redirectTo === "back" || !therapyItemId) return goBack()
    // Below an evaluation it is open already.
    popTo(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
      screen: THERAPY_STACK.DASHBOARD_SCREEN,
      params: { therapyItemId, slug: therapySlug },
    })
  }

  const finish = async (
    answers: readonly FormAnswer[],
    { userData }: Pick<RunData, "userData">,
  ) => {
    // Logged outside insist, so another attempt at saving doesn't log the end a second time.
    if (therapySlug && purpose) LOG_END[purpose]({ programName: therapySlug })
    const payload = toPayload(answers, userData)
    await insist(async () => {
      if (formAnswerId) await update.mutateAsync({ ...payload, locked: true })
      else await create.mutateAsync({ ...payload, discussionEventId })
      // Runs after the awaited save, so a refetch sees the new answers. It isn't awaited itself
      // and doesn't delay leaving.
      if (therapyItemId)
        void client.invalidateQueries({ queryKey: THERAPY_DETAIL_QUERY_KEYS.DETAIL(therapyItemId) })
    })
    leave()
  }

  // Errors with other codes are ignored here and leave the form as it is.
  const handleError = ({ code, answers, userData }: RunError) => {
    if (code !== "unknown-error") return
    // A programme continues even if the questionnaire fails.
    if (purpose) void finish(answers, { userData })
    else setBrokenAt(answers)
  }

  if (brokenAt) {
    // The error view has unmounted the form, so clearing brokenAt mounts a new one, which takes
    // the freshly loaded definition and starts with the resumed answers.
    const resume = () => {
      // Loads the form again next time, as it may have been corrected.
      client.removeQueries({ queryKey: FORM_KEYS.DETAIL(slug) })
      setResumed(brokenAt)
      setBrokenAt(undefined)
    }
    return <LoaderWithStatusComponent isLoading={false} isError onRetry={resume} />
  }

  return (
    <>
      <FormRunnerFromSlug
        slug={slug}
        answers={resumed}
        isSubmitting={create.isPending || update.isPending}
        onCancelForm={goBack}
        onFormFinished={finish}
        onError={handleError}
      />
      <LoaderWithStatusComponent {...alert} />
    </>
  )
}

export default FormRunnerScreen
