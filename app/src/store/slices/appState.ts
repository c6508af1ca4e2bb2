/*
 * Holds what the running app last reported about itself: its foreground state, the splash screen
 * and the applied language. It has no case for resetAll, so that action leaves these values as
 * they are.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

/**
 * The literal types kept by "as const" make up AppStateName, so a value added here is accepted by
 * updateAppState too.
 */
export const APP_STATE = {
  ACTIVE: "active",
  BACKGROUND: "background",
  INACTIVE: "inactive",
} as const
export type AppStateName = (typeof APP_STATE)[keyof typeof APP_STATE]

export interface AppStateSlice {
  current: AppStateName
  splashScreen: boolean
  splashScreenAnimationDone: boolean
  /** The language now applied to the interface. */
  i18nLocale: string
}

/**
 * "unset" stands in until updateI18nLocale reports a language.
 */
const initialState: AppStateSlice = {
  current: APP_STATE.ACTIVE,
  splashScreen: true,
  splashScreenAnimationDone: false,
  i18nLocale: "unset",
}

const slice = createSlice({
  name: "appState",
  initialState,
  reducers: {
    updateAppState: (state, { payload }: PayloadAction<AppStateName>) => {
      state.current = payload
    },
    updateSplashScreen: (state, { payload }: PayloadAction<boolean>) => {
      state.splashScreen = payload
    },
    updateSplashScreenAnimationDone: (state, { payload }: PayloadAction<boolean>) => {
      state.splashScreenAnimationDone = payload
    },
    updateI18nLocale: (state, { payload }: PayloadAction<string>) => {
      state.i18nLocale = payload
    },
  },
})

export const appState = slice.reducer
export const appStateCreators = slice.actions
