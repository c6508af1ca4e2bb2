import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** What follows from an answered questionnaire. */
export interface FormAction {
  action: string
  arguments: Record<string, unknown> | null
}

export interface FormRunnerState {
  /** Handed to the questionnaires that follow. */
  externalData: Record<string, unknown>
  formAnswersIds: (number | string)[]
  startFlowSlug: string
  currentFormSlug: string
  currentFormActions?: FormAction[]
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
    },
    setCurrentFormActions: (state, { payload }: PayloadAction<FormAction[] | undefined>) => {
      state.currentFormActions = payload
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const formRunner = slice.reducer
export const formRunnerCreators = slice.actions
