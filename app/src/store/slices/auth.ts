import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { deepMerge } from "@/domain/merge"
import { BuildEnv } from "@/platform/start/buildEnv"

import { resetAll } from "../resetAll"

export interface AuthState {
  isLogged: boolean
  /** The session has lapsed: the signed-out screens ask the user to confirm the sign-in. */
  password: boolean
  /** The access token. It is kept in secure storage, apart from the rest. */
  token: string | null
  scenarios: string[]
  hasCompletedOnboarding: boolean
  /** The environment in which the user signed in. */
  env: string
  providers?: string[]
  id?: number
  email?: string
  phone?: string
  firstName?: string
}

const initialState: AuthState = {
  isLogged: false,
  password: false,
  token: null,
  scenarios: [],
  hasCompletedOnboarding: true,
  env: BuildEnv.ENV,
}

const slice = createSlice({
  name: "auth",
  initialState,
  reducers: {
    authLogin: (state, { payload }: PayloadAction<Partial<AuthState>>) => ({
      ...deepMerge<AuthState>(state, payload),
      password: false,
      ...(payload.isLogged && { env: BuildEnv.ENV }),
    }),
    authLogout: () => initialState,
    setIsLogged: (state, { payload }: PayloadAction<Partial<AuthState>>) =>
      deepMerge<AuthState>(state, payload),
    addScenario: (state, { payload }: PayloadAction<string>) => {
      state.scenarios ??= []
      if (!state.scenarios.includes(payload)) state.scenarios.push(payload)
    },
    setAuthProviders: (state, { payload }: PayloadAction<string[] | undefined>) => {
      state.providers = payload
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const auth = slice.reducer
export const AuthCreators = slice.actions
