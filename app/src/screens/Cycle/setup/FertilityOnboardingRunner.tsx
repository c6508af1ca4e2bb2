/*
 * Leads through the set-up questions and keeps the current index and the answers for them. Each
 * answer is stored at its question's index, and the index then moves on. The mode question is
 * different: its answer triggers the save of the preferences, and the calendar opens through that
 * save's `leave` callback. The calendar's answer ends the set-up through `onFinish`. At the
 * sign-up, index and answers are also mirrored in the store, from which a new mount takes them up
 * again.
 */
import { useEffect, useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import {
  logAddFirstCycle,
  logEndCycleTrackingOnboarding,
  logEndCycleTrackingOnboardingPreferences,
  logStartCycleTrackingOnboarding,
  logUserSelectedMode,
  logUserSelectedPurpose,
} from "@/analytics/trackerEvents"
import { useSetCyclePreferences } from "@/api/cyclePreferences"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { CyclePreferencesPurpose } from "@/domain/cycle"
import { useAppDispatch, useAppStore } from "@/store/hooks"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { useSelectAppUserId } from "@/store/slices/user"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { useOverrideBackButton } from "../../shared/backButton"
import { ProgressTopBar } from "../../shared/steps/ProgressTopBar"
import type { StepAnswer } from "../../shared/steps/stepForm"
import { subStepCollection } from "../../shared/steps/subStepCollection"
import { identifyCycle } from "../cycleIdentification"
import { getRequestFailure } from "../requestFailure"
import { cycleInputFromAnswers, STEP } from "./cycleInput"
import { getSetupSteps, type SetupOrigin } from "./setupSteps"

const LAST = STEP.LAST_PERIOD
/**
 * One empty slot for each index from 0 to `LAST`. The slots must exist beforehand, because
 * `answer` replaces them with `map`, which can't add any.
 */
const NO_ANSWERS = Array.from({ length: LAST + 1 }, () => null)

/** Saves the preferences as soon as they are complete: the calendar can still be left out. */
const useSavePreferences = (screen: SetupOrigin, leave: () => void) => {
  const dispatch = useAppDispatch()
  const userId = useSelectAppUserId()
  // The analytics take purpose and mode from the response, not from the answers. The cycle is
  // identified only if a user id is known.
  return useSaveEntry(useSetCyclePreferences, {
    onSaved: ({ data }) => {
      if (userId) dispatch(identifyCycle(userId, data))
      void logEndCycleTrackingOnboardingPreferences({ screen })
      void logUserSelectedPurpose({ purpose: data.purpose, from: "onboarding" })
      void logUserSelectedMode({ mode: data.mode, from: "onboarding" })
    },
    leave,
    getFailure: getRequestFailure,
  })
}

interface FertilityOnboardingRunnerProps {
  /** At the sign-up the goal is known: to conceive. */
  origin: SetupOrigin
  onCancel: () => void
  onFinish: () => void
}

/** Sets up how the user's cycle is followed, question by question. */
export const FertilityOnboardingRunner = ({
  origin,
  onCancel,
  onFinish,
}: FertilityOnboardingRunnerProps) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const isSignup = origin === "signup"
  // Also the question from which going back cancels the whole set-up.
  const firstIndex = isSignup ? STEP.TRIALS : STEP.GOAL
  const store = useAppStore()
  // The initialiser reads the store once, at the mount. The effect below writes to the same place
  // on each change, and those writes must not feed back into the state here.
  const [kept] = useState(() => (isSignup ? store.getState().formRunner.cycleSetup : undefined))
  const [index, setIndex] = useState(kept?.index ?? firstIndex)
  const [answers, setAnswers] = useState<readonly (StepAnswer | null)[]>(
    kept?.answers ?? NO_ANSWERS,
  )
  // A closed app goes on at the same question of the sign-up.
  useEffect(() => {
    if (isSignup) store.dispatch(formRunnerCreators.setCycleSetup({ index, answers }))
  }, [store, isSignup, index, answers])
  // The position in this list is the index used everywhere here, so its order has to agree with
  // `STEP`.
  const steps = useMemo(() => getSetupSteps(origin, t), [origin, t])
  const { save, isSaving, failureAlert } = useSavePreferences(origin, () =>
    setIndex(STEP.LAST_PERIOD),
  )

  // `void` makes the effect return undefined; React would take any other returned value for a
  // clean-up function.
  useEffect(() => void logStartCycleTrackingOnboarding({ screen: origin }), [origin])

  const answer = async (given: StepAnswer) => {
    // The new list is also used directly below, since `answers` still holds the old one until the
    // next render.
    const next = answers.map((known, at) => (at === index ? given : known))
    setAnswers(next)
    if (index === STEP.MODE) {
      const preferences = cycleInputFromAnswers(next, isSignup, t)
      // Awaited so that the promise of `answer` lasts as long as the save: `ModeChoice` shows its
      // loader until then. The index isn't touched here, so without complete preferences the
      // question stays.
      if (preferences) await save(preferences)
    } else if (index === LAST) {
      void logAddFirstCycle()
      void logEndCycleTrackingOnboarding({ screen: origin })
      onFinish()
    } else {
      // Someone who only tracks the cycle isn't asked about trying to conceive and jumps to the
      // period question. Any other answer moves on by one.
      const isTracking = given.key === CyclePreferencesPurpose.TRACKING
      setIndex(isTracking ? STEP.PERIOD : index + 1)
    }
  }

  const goBack = () => {
    // A running save moves to the calendar through `leave`. Going back meanwhile would let it pull
    // the user away from an earlier question.
    if (isSaving) return
    // The period question leads back to the first one, not to the index before it, because the
    // question between them may have been skipped.
    if (index === firstIndex) onCancel()
    else setIndex(index === STEP.PERIOD ? firstIndex : index - 1)
  }
  useOverrideBackButton(() => {
    goBack()
    return true
  })

  const step = steps[index]
  // The `key` on the element mounts each question anew. Otherwise two neighbouring questions drawn
  // by the same component would share their state, such as the value of a wheel.
  const SubStep = subStepCollection[step.type]
  return (
    <Stack
      grow
      gap={24}
      paddingHorizontal={24}
      paddingTop={top + 32}
      paddingBottom={bottom}
      color="secondary"
    >
      <ProgressTopBar
        title={t("FERTILITY.ON_BOARDING.TITLE")}
        showBack
        progress={Math.max(1, index)}
        total={LAST}
        onPress={goBack}
      />
      <SubStep
        key={index}
        step={step}
        onAnswerPress={answer}
        previousAnswers={answers}
        onSkip={isSignup ? () => void answer({ value: "", key: "" }) : undefined}
      />
      {isSaving && <Loader size="lg" />}
      {failureAlert}
    </Stack>
  )
}
