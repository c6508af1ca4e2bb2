/*
 * Holds the account's record with its kids and pregnancies, and gives components hooks to read it.
 * Larger updates pass through the domain functions, which return the next record as a whole for
 * the reducer to store. Pregnancy figures depend on the current day, so they are recomputed on
 * rehydrate and on request. The hooks share memoized selectors and constant empty values, so that
 * an unchanged state gives an unchanged result.
 */
import { createSelector, createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { getAgeInMonths } from "@/domain/dates"
import { USER_SEX } from "@/domain/locale"
import {
  type AppUser,
  type EmptyRecord,
  getLastPregnancy,
  isAfterLoss,
  isPregnancy,
  type Kid,
  type Pregnancy,
  type ServerPregnancy,
} from "@/domain/user"
import {
  addOrUpdateKid,
  isOtherUser,
  mergeUser,
  refreshPregnancies,
  removePregnancy,
  type ServerUser,
  updatePregnancy,
} from "@/domain/userRecord"

import { useAppSelector } from "../hooks"
import { rehydrate } from "../persistence"
import { resetAll } from "../resetAll"
import type { RootState } from "../store"

export interface UserState {
  data: AppUser
  isFetching: boolean
  /** The user of the last open session; `data` can already belong to somebody who is signing in. */
  sessionUserId?: AppUser["id"]
  /** When the same user's full record was last merged, in milliseconds since 1970. */
  lastRefresh?: number
  /** Profile answers that the account doesn't have yet. */
  unsentProfile?: Record<string, unknown>
}

interface LoginData {
  id?: number
  firstName?: string
  email?: string
  phone?: string
}

const initialState: UserState = { data: {}, isFetching: false }

// Weeks and months change while the app is closed.
const bringUpToDate = (state: UserState) => {
  state.data = refreshPregnancies(state.data)
}

const slice = createSlice({
  name: "user",
  initialState,
  reducers: {
    /** `detail` marks a full record; it and `createdAt` are for the listeners and aren't stored. */
    userSuccess: (
      state,
      { payload }: PayloadAction<ServerUser & { detail?: boolean; createdAt?: string }>,
    ) => {
      const { createdAt: _, detail, ...user } = payload
      // Must be asked before the merge, since afterwards state.data already carries the incoming
      // id and the record would look like the same user's.
      const isSameUser = !isOtherUser(state.data, user)
      state.data = mergeUser(state.data, user)
      state.isFetching = false
      // A first record or a partial one doesn't count as a refresh.
      if (isSameUser && detail) state.lastRefresh = Date.now()
    },
    setLoginData: (state, { payload }: PayloadAction<LoginData>) => {
      // Another user's sign-in replaces the record as a whole, so no kids or pregnancies of the
      // previous one remain; the early return skips the field-by-field update.
      if (isOtherUser(state.data, payload)) {
        state.data = payload
        return
      }
      // A missing or empty first name keeps the known one, whereas email and phone are overwritten
      // even when the payload lacks them.
      if (payload.firstName) state.data.firstName = payload.firstName
      state.data.email = payload.email
      state.data.phone = payload.phone
    },
    setSessionUser: (state, { payload }: PayloadAction<AppUser["id"]>) => {
      state.sessionUserId = payload
    },
    setUnsentProfile: (state, { payload }: PayloadAction<UserState["unsentProfile"]>) => {
      state.unsentProfile = payload
    },
    setLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isFetching = payload
    },
    setFirstName: (state, { payload }: PayloadAction<string>) => {
      state.data.firstName = payload
    },
    setImage: (state, { payload }: PayloadAction<string>) => {
      state.data.image = payload
    },
    setAnonymousResearchConsent: (state, { payload }: PayloadAction<boolean>) => {
      state.data.anonymousResearchConsent = payload
    },
    addOrUpdateKid: (state, { payload }: PayloadAction<Pick<Kid, "id"> & Partial<Kid>>) => {
      state.data = addOrUpdateKid(state.data, payload)
      state.isFetching = false
    },
    removeKid: (state, { payload }: PayloadAction<Kid["id"]>) => {
      state.data.kids = state.data.kids?.filter(({ id }) => id !== payload)
    },
    updateUserPregnancy: (
      state,
      { payload }: PayloadAction<{ pregnancy: ServerPregnancy; locale?: string }>,
    ) => {
      state.data = updatePregnancy(state.data, payload.pregnancy, payload.locale)
      state.isFetching = false
    },
    removeUserPregnancy: state => {
      state.data = removePregnancy(state.data)
      state.isFetching = false
    },
    refreshPregnancies: bringUpToDate,
    // Clears the whole slice, so sessionUserId, lastRefresh and unsentProfile go along with data.
    userClear: () => initialState,
  },
  extraReducers: builder =>
    builder.addCase(resetAll, () => initialState).addCase(rehydrate, bringUpToDate),
})

export const user = slice.reducer
export const userCreators = slice.actions

/**
 * One shared object for each missing value: a new literal in a selector would be a new reference
 * on every run, which makes memoized selectors recompute and components render again.
 */
const NO_PREGNANCY: EmptyRecord = {}
const NO_PREGNANCIES: Pregnancy[] = []
const NO_KIDS: Kid[] = []
const NO_THERAPIES: NonNullable<AppUser["therapyItems"]> = []

const selectPregnancies = (state: RootState) => state.user.data.pregnancies ?? NO_PREGNANCIES
const selectKids = (state: RootState) => state.user.data.kids ?? NO_KIDS

/**
 * For example, an ended pregnancy with keepInCycleData false is left out, while an active one
 * stays whatever the flag says.
 */
const selectRelevantPregnancies = createSelector([selectPregnancies], pregnancies =>
  pregnancies.filter(({ active, keepInCycleData }) => active || keepInCycleData),
)
const selectPassedPregnancies = createSelector([selectPregnancies], pregnancies =>
  pregnancies.filter(({ active }) => !active),
)
/** The current one is told by `pregnancy` alone: the list can be older. */
const selectAllPregnancies = createSelector(
  [(state: RootState) => state.user.data.pregnancy, selectPassedPregnancies],
  (current, passed) => (isPregnancy(current) ? [{ ...current, active: true }, ...passed] : passed),
)
/**
 * Takes all of data as its input, so it recomputes after a change to any field of the record and
 * otherwise returns the cached result.
 */
const selectLastPregnancy = createSelector(
  [(state: RootState) => state.user.data],
  getLastPregnancy,
)
/**
 * Compares birthdays as text, which is in order of time for year-month-day strings; the latest one
 * wins. The check for length is needed because reduce without a starting value throws on an empty
 * array.
 */
const selectYoungestChildAgeMonths = createSelector([selectKids], kids =>
  kids.length
    ? getAgeInMonths(
        kids.reduce((youngest, child) => (child.birthDay > youngest.birthDay ? child : youngest))
          .birthDay,
      )
    : undefined,
)

/**
 * Gives an empty record when there is no pregnancy, so test the result with isPregnancy rather
 * than for truth.
 */
export const useSelectCurrentPregnancy = () =>
  useAppSelector(state => state.user.data.pregnancy ?? NO_PREGNANCY)
export const useSelectPregnancies = () => useAppSelector(selectPregnancies)
export const useSelectRelevantPregnancies = () => useAppSelector(selectRelevantPregnancies)
/** The family's current pregnancy and those before it. */
export const useSelectAllPregnancies = () => useAppSelector(selectAllPregnancies)
export const useSelectLastPregnancy = () => useAppSelector(selectLastPregnancy)
/** The one rule for all that a loss changes. */
export const useIsAfterLoss = () => useAppSelector(state => isAfterLoss(state.user.data))
export const useSelectCurrentChildren = () => useAppSelector(selectKids)
export const useSelectYoungestChild = (): Kid | undefined =>
  useAppSelector(state => selectKids(state)[0])
/** With its fraction; negative before the birth. */
export const useSelectYoungestChildAgeMonths = () => useAppSelector(selectYoungestChildAgeMonths)
export const useSelectCurrentTherapies = () =>
  useAppSelector(state => state.user.data.therapyItems ?? NO_THERAPIES)
export const useSelectAppUserId = () => useAppSelector(state => state.user.data.id)
/**
 * The auth slice can hold null for no token; callers get undefined instead.
 */
export const useSelectAuthToken = () => useAppSelector(state => state.auth.token ?? undefined)
/**
 * Also false while the profile is missing or names no sex.
 */
export const useIsUserMale = () =>
  useAppSelector(state => state.user.data.profile?.sex === USER_SEX.MASCULINE)
