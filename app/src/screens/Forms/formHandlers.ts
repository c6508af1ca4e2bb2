/*
 * Fits the shared handling of actions to the two kinds of series: those opened by a link and the
 * onboarding. Each kind brings its own way to open the next questionnaire, and the onboarding also
 * stores its end in the account before it redirects or finishes. The handler for a screen is then
 * chosen by its type.
 */
import { useEffect, useRef } from "react"

import { logEndOnboarding } from "@/analytics/accountEvents"
import { usePostScenario } from "@/api/scenarios"
import { replace } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppStore } from "@/store/hooks"
import type { FormAction } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { getTextArgument } from "./formActions"
import { type FormType, useLifecycleFormActions } from "./useLifecycleFormActions"

/** Opens the next questionnaire of a series in place of the current one. */
export const openLinkedForm = (action?: FormAction) => {
  // False tells the caller that there was no questionnaire to open.
  if (!action) return false
  replace(COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER, { slug: getTextArgument(action, "slug") })
  return true
}

const openOnboardingForm = (action?: FormAction) => {
  if (!action) return false
  replace(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, {
    screen: ONBOARDING_STACK.ONBOARDING_FORM_RUNNER,
    params: { slug: getTextArgument(action, "slug") },
  })
  return true
}

/** For questionnaires that a link has opened. */
export const useDeepLinkFormRunner = () =>
  useLifecycleFormActions({ formType: "deepLink", formNavigation: openLinkedForm })

/** For the onboarding, whose end is stored in the account. */
export const useOnboardingActions = () => {
  const store = useAppStore()
  const { mutateAsync: postScenario } = usePostScenario()

  const recordEnd = async () => {
    // Read from the store at the time of the call, so an id added since the last render counts.
    // With 12 and 13 stored, 13 is sent; with none, the field is left out. A failed request
    // rejects, which stops whatever waits for it.
    const formAnswersId = store.getState().formRunner.formAnswersIds.at(-1)
    await postScenario({
      scenario: "onboarding-v3",
      ...(formAnswersId !== undefined && { formAnswersId }),
    })
  }

  return useLifecycleFormActions({
    formType: "onboarding",
    formNavigation: openOnboardingForm,
    beforeRedirection: recordEnd,
    onEndLifecycle: async () => {
      // The end has to be stored before it is logged: if the request fails, no event is sent. The
      // logging isn't awaited, so it doesn't hold up the next screen.
      await recordEnd()
      const { email, phone } = store.getState().user.data
      const scenario = remoteConfig().getValue("onboardingScenario").asString()
      void logEndOnboarding({ scenario, email, phone })
    },
  })
}

/** The handler for a type of questionnaire. */
export const useWrappedFormRunnerActions = (formType?: FormType) => {
  // Both hooks run on every render, because React needs the same hooks in the same order whatever
  // the type is.
  const deepLink = useDeepLinkFormRunner()
  const onboarding = useOnboardingActions()
  const former = useRef(formType)
  useEffect(() => {
    // On the first run both are equal, so only a later change is reported. The ref then takes the
    // new type, which keeps one change from being reported twice.
    if (former.current === formType) return
    captureException(new Error(`Form type changed from ${former.current} to ${formType}`))
    former.current = formType
  }, [formType])
  // A missing type is handled like a link.
  return formType === "onboarding" ? onboarding : deepLink
}
