import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** What follows from an answered questionnaire. */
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

/** How far the user has come in telling of her family. */
export interface FamilyProgress {
  step: FamilyStep
  childCount?: "one" | "many" | "none"
  /** Children saved on this way, the last of them by its id. */
  declaredChildCount?: number
  lastChildId?: number
}

/** A screen of the onboarding that goes without questionnaires, with what was answered on it. */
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
  /** Handed to the questionnaires that follow. */
  externalData: Record<string, unknown>
  formAnswersIds: (number | string)[]
  startFlowSlug: string
  currentFormSlug: string
  currentFormActions?: FormAction[]
  /** Belongs to the present actions, and goes with them. */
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
      Object.assign(state.externalData, payload)
    },
    addFormAnswersId: (state, { payload }: PayloadAction<number | string>) => {
      state.formAnswersIds.push(payload)
    },
    setStartFlowSlug: (state, { payload }: PayloadAction<string>) => {
      state.startFlowSlug = payload
    },
    setCurrentFormSlug: (state, { payload }: PayloadAction<string>) => {
      state.currentFormSlug = payload
      state.currentFormActions = undefined
      state.familyProgress = undefined
    },
    setCurrentFormActions: (state, { payload }: PayloadAction<FormAction[] | undefined>) => {
      state.currentFormActions = payload
      state.familyProgress = undefined
    },
    setFamilyProgress: (state, { payload }: PayloadAction<FamilyProgress>) => {
      state.familyProgress = payload
    },
    setFixedStep: (state, { payload }: PayloadAction<FixedStep>) => {
      state.fixedStep = payload
    },
    setCycleSetup: (state, { payload }: PayloadAction<CycleSetupProgress | undefined>) => {
      state.cycleSetup = payload && { ...payload, answers: [...payload.answers] }
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const formRunner = slice.reducer
export const formRunnerCreators = slice.actions
