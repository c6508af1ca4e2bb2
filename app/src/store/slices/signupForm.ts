/*
 * Collects what the user enters during the sign-up, until reset or resetAll clears it. Form fields
 * are set one by one; the data of a sign-in provider arrives in a single action.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

export interface SignupInfos {
  name: string
  email: string
  password: string
  phone: string
  newsletterAgreed: boolean
  surveyAgreed: boolean
  country: string
  provider?: string
  providerToken: string
  vendorMethod: boolean
}

type ProviderData = Pick<SignupInfos, "email" | "phone" | "provider" | "providerToken"> & {
  vendorMethod?: boolean
}

const initialState: SignupInfos = {
  name: "",
  email: "",
  password: "",
  phone: "",
  newsletterAgreed: false,
  surveyAgreed: false,
  country: "",
  providerToken: "",
  vendorMethod: false,
}

/**
 * Makes the reducer for one field. Field is inferred from the name, so addFormNewsletter takes a
 * boolean and addFormEmail a string.
 */
const setField =
  <Field extends keyof SignupInfos>(field: Field) =>
  (state: SignupInfos, { payload }: PayloadAction<SignupInfos[Field]>) => {
    state[field] = payload
  }

const slice = createSlice({
  name: "signupInfos",
  initialState,
  reducers: {
    addFormName: setField("name"),
    addFormEmail: setField("email"),
    addFormPassword: setField("password"),
    addFormPhone: setField("phone"),
    addFormCountry: setField("country"),
    addFormNewsletter: setField("newsletterAgreed"),
    addFormSurvey: setField("surveyAgreed"),
    addProviderData: (state, { payload }: PayloadAction<ProviderData>) => {
      // All five fields are overwritten, even an email typed before, while name, password, country
      // and the two consents stay. Without vendorMethod in the payload the flag goes back to
      // false.
      const { email, phone, provider, providerToken, vendorMethod = false } = payload
      Object.assign(state, { email, phone, provider, providerToken, vendorMethod })
    },
    reset: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const signupForm = slice.reducer
export const signupFormCreator = slice.actions
