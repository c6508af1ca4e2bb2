/*
 * Brings a stored state up to date by running, in ascending order, each step whose number is above
 * the stored version. Every step gets the result of the one before and returns a new object or the
 * state it was given, so a missing or malformed part passes through most steps untouched.
 */
import { isDayText } from "@/domain/dates"
import { getPreferredSystem } from "@/domain/locale"
import { isPlainRecord, type PlainRecord } from "@/domain/merge"
import { formatPregnancy } from "@/domain/pregnancy"
import { isEmptyObject } from "@/domain/text"

export const STORE_VERSION = 6

export type StoredState = PlainRecord

/** Changes one key of a stored state when it holds a record. */
const changeRecord = (
  state: StoredState,
  key: string,
  change: (record: PlainRecord) => PlainRecord,
): StoredState => {
  // A missing key or one without a record returns the same state, so a change never has to check
  // for that itself.
  const record = state[key]
  return isPlainRecord(record) ? { ...state, [key]: change(record) } : state
}

const asText = (value: unknown) => (typeof value === "string" ? value : undefined)

/** Each migrates a state of the version before to its own. */
const MIGRATIONS: Record<number, (state: StoredState) => StoredState> = {
  1: state =>
    changeRecord(state, "localization", localization =>
      localization.usedStoreCountry === "USA"
        ? { ...localization, usedStoreCountry: "FRA" }
        : localization,
    ),
  // A stored false is kept too; only a value that isn't a boolean becomes true.
  2: state =>
    changeRecord(state, "localization", localization =>
      typeof localization.canUpdateStoreCountry === "boolean"
        ? localization
        : { ...localization, canUpdateStoreCountry: true },
    ),
  // Replaces units that were stored before: a weight in imperial becomes metric unless the locale
  // is "en-US".
  3: state =>
    changeRecord(state, "localization", localization => ({
      ...localization,
      preferredSystem: getPreferredSystem(localization.locale === "en-US" ? "imperial" : "metric"),
    })),
  // NOTES comes after the spread and so wins over a stored value. Without stored preferences the
  // group is created with NOTES alone.
  4: state => ({
    ...state,
    pregnancySymptomPreferences: {
      ...(isPlainRecord(state.pregnancySymptomPreferences) && state.pregnancySymptomPreferences),
      NOTES: true,
    },
  }),
  5: state =>
    changeRecord(state, "user", user =>
      changeRecord(user, "data", data =>
        changeRecord(data, "pregnancy", pregnancy => {
          const { expectedEnd } = pregnancy
          // Leaves a date that is already a day, such as "2025-10-15", as it is; only other texts
          // are formatted.
          if (isEmptyObject(pregnancy) || isDayText(expectedEnd) || typeof expectedEnd !== "string")
            return pregnancy
          const { localization } = state
          const locale = isPlainRecord(localization) ? asText(localization.locale) : undefined
          return formatPregnancy({ ...pregnancy, expectedEnd }, locale)
        }),
      ),
    ),
}

/** Migrates a state that an older version has saved, one version after the other. */
export const migrationStore = (state: StoredState, storedVersion: number): StoredState =>
  Object.entries(MIGRATIONS)
    .filter(([version]) => Number(version) > storedVersion)
    .reduce((migrated, [, migrate]) => migrate(migrated), state)
