/*
 * Turns the answers collected by the set-up steps into cycle preferences. Answers are read by
 * their position through `STEP`, so the order of the questions and these indexes must change
 * together. Lengths whose key isn't a usable number fall back to a default.
 */
import {
  CYCLE_DURATION_DEFAULT,
  type CyclePreferences,
  CyclePreferencesMode,
  CyclePreferencesPurpose,
} from "@/domain/cycle"

import type { StepActions } from "../../shared/steps/stepForm"
import { conceptionTrialsStartDate } from "./conceptionTrials"

export const UNKNOWN = "unknown"
export const IRREGULAR = "irregular"
const PERIOD_DURATION_DEFAULT = 5

type Answers = StepActions["previousAnswers"]

/** The places of the answers. */
export const STEP = { GOAL: 0, TRIALS: 1, PERIOD: 2, CYCLE: 3, MODE: 4, LAST_PERIOD: 5 } as const

/**
 * Both `UNKNOWN` and an unanswered step become NaN here, which is falsy, so the result is 5.
 */
export const getPeriodLength = (answers: Answers) =>
  Number(answers[STEP.PERIOD]?.key) || PERIOD_DURATION_DEFAULT

/** The preferences that the answers of the set-up make; nothing while questions are open. */
export const cycleInputFromAnswers = (
  answers: Answers,
  forceConception: boolean,
  t: (key: string) => string,
): Omit<CyclePreferences, "cycleNumber"> | undefined => {
  // Four answers are enough to pass. The mode may still be open then, and it comes out as MANUAL.
  if (answers.length <= STEP.CYCLE) return undefined
  const isTrying = forceConception || answers[STEP.GOAL]?.key === CyclePreferencesPurpose.CONCEPTION
  const isPredicted = answers[STEP.MODE]?.key === CyclePreferencesMode.PREDICTION
  return {
    purpose: isTrying ? CyclePreferencesPurpose.CONCEPTION : CyclePreferencesPurpose.TRACKING,
    conceptionTrialsStartDate: isTrying
      ? conceptionTrialsStartDate.fromValue(answers[STEP.TRIALS]?.key, t)
      : null,
    defaultMenstruationDuration: getPeriodLength(answers),
    initialCycleDuration: Number(answers[STEP.CYCLE]?.key) || CYCLE_DURATION_DEFAULT,
    mode: isPredicted ? CyclePreferencesMode.PREDICTION : CyclePreferencesMode.MANUAL,
  }
}
