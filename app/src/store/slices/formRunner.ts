/*
 * Remembers how far the user has come through the onboarding: the answers given, the current
 * questionnaire with its follow-up actions, and the progress in the steps without questionnaires.
 * The order of calls matters: setting the form's slug clears its actions and the family progress,
 * and setting the actions clears the family progress again. So set the slug first, then the
 * actions, then the progress.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** An action that follows an answered questionnaire. */
export interface FormAction {
  action: string
  arguments: Record<string, unknown> | null
}

export type FamilyStep =
  | "introduction"
  | "childCount"
  | "childIntroduction"
  | "childForm"
  | "childAdded"
  | "persona"
  | "noPersona"
  | "pregnancyIntroduction"
  | "pregnancyForm"
  | "pregnancyAdded"
  | "cycleIntroduction"
  | "cycleSetUp"
  | "cycleAdded"

/** How much of her family the user has entered. */
export interface FamilyProgress {
  step: FamilyStep
  childCount?: "one" | "many" | "none"
  /** The number of children saved so far. */
  declaredChildCount?: number
  lastChildId?: number
}

/** A screen of the onboarding without questionnaires, and its answers. */
export interface FixedStep {
  screen: string
  params?: object
}

/** How far the questions about the cycle have come. */
export interface CycleSetupProgress {
  index: number
  answers: readonly ({ value: string; key: string } | null)[]
}

export interface FormRunnerState {
  /** Passed to the questionnaires that follow. */
  externalData: Record<string, unknown>
  formAnswersIds: (number | string)[]
  startFlowSlug: string
  currentFormSlug: string
  currentFormActions?: FormAction[]
  /** Removed together with the present actions. */
  familyProgress?: FamilyProgress
  fixedStep?: FixedStep
  cycleSetup?: CycleSetupProgress
}

const initialState: FormRunnerState = {
  externalData: {},
  formAnswersIds: [],
  startFlowSlug: "",
  currentFormSlug: "",
}

const slice = createSlice({
  name: "formRunner",
  initialState,
  reducers: {
    reset: () => initialState,
    addExternalData: (state, { payload }: PayloadAction<Record<string, unknown>>) => {
      // Merges at the top level: { a: 1, b: 2 } with { b: 3 } gives { a: 1, b: 3 }, and a nested
      // object is replaced whole.
      Object.assign(state.externalData, payload)
    },
    addFormAnswersId: (state, { payload }: PayloadAction<number | string>) => {
      // Ids are kept in the order of answering, and a repeated one is added again.
      state.formAnswersIds.push(payload)
    },
    setStartFlowSlug: (state, { payload }: PayloadAction<string>) => {
      state.startFlowSlug = payload
    },
    setCurrentFormSlug: (state, { payload }: PayloadAction<string>) => {
      state.currentFormSlug = payload
      // Actions belong to the questionnaire before; left in place, they would appear to follow the
      // new one.
      state.currentFormActions = undefined
      state.familyProgress = undefined
    },
    setCurrentFormActions: (state, { payload }: PayloadAction<FormAction[] | undefined>) => {
      state.currentFormActions = payload
      // Also applies when the payload is undefined, which removes the actions. The fixedStep and
      // cycleSetup fields are not affected.
      state.familyProgress = undefined
    },
    setFamilyProgress: (state, { payload }: PayloadAction<FamilyProgress>) => {
      state.familyProgress = payload
    },
    setFixedStep: (state, { payload }: PayloadAction<FixedStep>) => {
      state.fixedStep = payload
    },
    setCycleSetup: (state, { payload }: PayloadAction<CycleSetupProgress | undefined>) => {
      // Undefined clears the progress. The answers are copied because the payload's list is
      // readonly and the state's draft type is mutable.
      state.cycleSetup = payload && { ...payload, answers: [...payload.answers] }
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const formRunner = slice.reducer
export const formRunnerCreators = slice.actions
