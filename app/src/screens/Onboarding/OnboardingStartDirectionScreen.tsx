/*
 * Decides where the onboarding starts or goes on, and replaces itself with that screen. The remote
 * start form and the stored form runner state together give a direction: a fixed step, an open
 * form, pending actions or a fresh start. A timer makes the attempts while the screen is in front,
 * and each failure schedules the next one. The loader stays visible throughout, and an error with
 * a retry button joins it after several failures.
 */
import { useFocusEffect } from "@react-navigation/native"
import { useCallback, useEffect, useRef, useState } from "react"

import { logStartOnboarding } from "@/analytics/accountEvents"
import { usePrefetchForm } from "@/api/forms"
import { useScreenFocus } from "@/api/http/screenFocus"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { replace } from "@/navigation/navigate"
import type { ParamsOf, RouteIn } from "@/navigation/routeParams"
import { NAVIGATOR_NAMES, ONBOARDING_STACK } from "@/navigation/routes"
import { prefetchScreens } from "@/navigation/screenRegistry"
import { useAppStore } from "@/store/hooks"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { FormActions, OnboardingMobileScreens } from "../Forms/formActions"
import { useWrappedFormRunnerActions } from "../Forms/formHandlers"
import { useDisableBackButton } from "../shared/backButton"
import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import type { CustomScreenParams } from "./OnboardingCustomScreen"
import { getRetryDelay, getStartDirection } from "./startDirection"

/**
 * The automatic attempts go on after this; only the message and the button are added.
 */
const FAILURES_UNTIL_TOLD = 3

const getSetting = (key: string) => remoteConfig().getValue(key).asString()

const open = <Screen extends RouteIn<"onboardingNavigator">>(
  screen: Screen,
  params?: ParamsOf<Screen>,
) => replace(NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR, { screen, params })

/**
 * The intro comes first and carries the rest as its next actions: the greeting, then the start
 * form.
 */
const getFirstScreen = (startForm: string): CustomScreenParams => ({
  screen: OnboardingMobileScreens.ONBOARDING_INTRO_1,
  formType: "onboarding",
  redirected: false,
  nextActions: [
    {
      action: FormActions.NEXT_SCREEN,
      arguments: { screenName: OnboardingMobileScreens.ONBOARDING_START },
    },
    { action: FormActions.NEXT_FORM, arguments: { slug: startForm } },
  ],
})

/** Continues where the onboarding was left. */
const useGoOn = () => {
  const store = useAppStore()
  const { handleActions } = useWrappedFormRunnerActions("onboarding")

  return useCallback(async () => {
    const startForm = getSetting("onboardingStartForm")
    const { formRunner } = store.getState()
    const direction = getStartDirection(startForm, formRunner)
    if (direction === "fixedWay") {
      const step = formRunner.fixedStep
      // The stored name is used only if it is still a route of this stack. Otherwise the
      // introduction opens.
      const screen = Object.values(ONBOARDING_STACK).find(name => name === step?.screen)
      return open(screen ?? ONBOARDING_STACK.ONBOARDING_INTRODUCTION, step?.params)
    }
    if (direction === "openForm")
      return open(ONBOARDING_STACK.ONBOARDING_FORM_RUNNER, { slug: formRunner.currentFormSlug })
    if (direction === "pendingActions") {
      // Awaited, so that a rejection reaches start and counts as a failure.
      await handleActions(formRunner.currentFormActions ?? [])
      return
    }
    // Nothing is left to continue, so the old progress is dropped before the new start form is
    // noted.
    store.dispatch(formRunnerCreators.reset())
    store.dispatch(formRunnerCreators.setStartFlowSlug(startForm))
    open(ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN, getFirstScreen(startForm))
  }, [store, handleActions])
}

/** Tries to start until it succeeds, with longer and longer pauses. */
const useInsistentStart = () => {
  const goOn = useGoOn()
  const [failures, setFailures] = useState(0)
  // A ref, because the timer and the retry button share start: a second call during an attempt has
  // to see the change at once and return.
  const isRunning = useRef(false)
  // An invitation to a family may be open above, and has to be answered first.
  const isInFront = useScreenFocus()

  const start = useCallback(async () => {
    if (isRunning.current) return
    isRunning.current = true
    // As goOn is async, an exception thrown inside it also arrives here as a rejection.
    await goOn().catch(() => setFailures(count => count + 1))
    isRunning.current = false
  }, [goOn])

  // A failure raises the count, which runs this effect again with a longer delay: 0 failures give
  // the first delay, 1 the next. Losing the focus clears the timer, and regaining it sets a new
  // one with the same count.
  useEffect(() => {
    if (!isInFront) return
    const timer = setTimeout(start, getRetryDelay(failures))
    return () => clearTimeout(timer)
  }, [start, failures, isInFront])

  return { failures, start }
}

/** The first screen after the sign-up: it only decides which one comes next. */
const OnboardingStartDirectionScreen = () => {
  const { failures, start } = useInsistentStart()
  useDisableBackButton()
  usePrefetchForm([getSetting("onboardingStartForm")])
  useEffect(() => prefetchScreens([ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN], 0), [])
  useFocusEffect(
    useCallback(() => {
      void logStartOnboarding({ scenario: getSetting("onboardingScenario") })
    }, []),
  )

  return (
    <Stack grow align="center" justify="center">
      <Loader size="lg" />
      <LoaderWithStatusComponent
        isLoading={false}
        isError={failures >= FAILURES_UNTIL_TOLD}
        onRetry={start}
      />
    </Stack>
  )
}

export default OnboardingStartDirectionScreen
