/*
 * Shows nothing but a loader while it reads the programme, then replaces itself with the step that
 * is due: the choice of a child, the onboarding form or the dashboard. As it never stays in the
 * stack, going back doesn't trigger the decision again.
 */
import { useEffect } from "react"

import { logStartTherapyOnboarding } from "@/analytics/accountEvents"
import { useTherapyDetails } from "@/api/therapies"
import { FORM_TYPE } from "@/api/therapyRecords"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import { replaceTherapy } from "../openTherapy"

/** Every way into a followed programme leads through here, to what it needs next. */
const TherapyRedirectionScreen = () => {
  const { slug = "", therapyItemId = "" } = useScreenParams(THERAPY_STACK.REDIRECTION_SCREEN)
  const { data, isFetching, isLoadingError, failureReason, refetch } =
    useTherapyDetails(therapyItemId)

  useEffect(() => {
    // An answer of before would lead to a step that is done.
    if (!data || isFetching) return
    const { started, forms, onboardingCompleted, onboardingAnswersId } = data
    const form = forms?.find(({ type }) => type === FORM_TYPE.ONBOARDING)
    // The order counts: a programme that hasn't started goes to its child first, even if a form is
    // waiting. One without an onboarding form has nothing to fill in and goes straight on.
    if (!started) replaceTherapy(THERAPY_STACK.PREPROGRAM_SCREEN, { slug, therapyItemId })
    else if (!form || onboardingCompleted)
      replaceTherapy(THERAPY_STACK.DASHBOARD_SCREEN, { slug, therapyItemId })
    else {
      // Logged in this branch only, just before the form opens. There, slug names the form, and
      // the programme's own goes along as therapySlug.
      void logStartTherapyOnboarding({ programName: slug })
      replaceTherapy(THERAPY_STACK.FORM_RUNNER_SCREEN, {
        slug: form.slug,
        therapyItemId,
        formAnswerId: onboardingAnswersId,
        therapySlug: slug,
        redirectTo: "dashboard",
        purpose: "onBoarding",
      })
    }
  }, [data, isFetching, slug, therapyItemId])

  return (
    <LoaderWithStatusComponent isError={isLoadingError} failure={failureReason} onRetry={refetch} />
  )
}

export default TherapyRedirectionScreen
