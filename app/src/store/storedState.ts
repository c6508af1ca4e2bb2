/*
 * Reads and writes the saved part of the state as one JSON entry in key-value storage. Reading
 * goes through parsing, a check of the form, migration and a choice of the known records, and then
 * adds the token; a failure with the entry is reported and ends in an empty state. Writing leaves
 * the token of auth out of the entry.
 */
import { isPlainRecord } from "@/domain/merge"
import { keyValueStorage } from "@/platform/device/keyValueStorage"
import { captureException } from "@/platform/vendors/crashReporting"

import { migrationStore, STORE_VERSION, type StoredState } from "./migrations"
import { readSessionToken } from "./sessionToken"
import type { RootState } from "./store"

/**
 * Each slice listed must have a plain record as its state: pickRecords drops anything else on
 * reading, and toText needs an object as its key.
 */
export const storeConfig = {
  key: "root",
  version: STORE_VERSION,
  whitelist: [
    "analytics",
    "audioPlayer",
    "auth",
    "dismissedWidget",
    "dismissedContentCard",
    "hasLoggedOnce",
    "homeCycle",
    "hasOnboardedTool",
    "user",
    "chatDraftMessages",
    "sentChatMessages",
    "childCareEntryNotes",
    "childCareEntryPreferences",
    "sleepTimers",
    "breastfeedTimers",
    "contractionTimer",
    "recordingPlaces",
    "skinColor",
    "lastContraction",
    "localization",
    "pregnancySymptomPreferences",
    "pregnancySymptomNotes",
    "pregnancyWeekComparison",
    "symptomPreferences",
    "symptomsNotes",
    "sleepPreference",
    "formRunner",
    "widgetActivity",
    "dmaConsent",
    "newCycleSinceStaleAnswer",
    "trackSeenWraps",
    "consultationAppointment",
    "therapyConsultationAppointment",
  ],
} as const satisfies { key: string; version: number; whitelist: (keyof RootState)[] }

const pickRecords = (state: StoredState): StoredState =>
  Object.fromEntries(
    storeConfig.whitelist.filter(key => isPlainRecord(state[key])).map(key => [key, state[key]]),
  )

// The parser's message would quote the text, which holds health data.
const parse = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Undefined if the entry can't be read or migrated. */
const readEntry = async (): Promise<StoredState | undefined> => {
  try {
    const text = await keyValueStorage.getItem(storeConfig.key)
    // A missing entry is normal at a first start and isn't reported.
    if (text === null) return undefined
    const entry = parse(text)
    // An unparsable text arrives here as undefined and fails the first check. The error is thrown
    // for the catch below, which reports it.
    if (!isPlainRecord(entry) || !isPlainRecord(entry.state) || typeof entry.version !== "number")
      throw new Error("The stored state has an unknown form")
    // Migrates before picking, so that a migration can still read or rename records that aren't in
    // the whitelist.
    return pickRecords(migrationStore(entry.state, entry.version))
  } catch (error) {
    captureException(error)
    return undefined
  }
}

/**
 * Reads the state with its token, from secure storage or from an older entry that still holds it.
 */
export const readStoredState = async (): Promise<StoredState> => {
  const [state, secureToken] = await Promise.all([readEntry(), readSessionToken()])
  if (!state || !isPlainRecord(state.auth)) return state ?? {}
  return { ...state, auth: { ...state.auth, token: state.auth.token ?? secureToken } }
}

const withoutToken = ({ token: _, ...auth }: RootState["auth"]) => auth

/**
 * Keyed by the record object itself, so it relies on reducers replacing a changed record instead
 * of mutating it; weak keys let replaced records be collected.
 */
const texts = new WeakMap<object, string>()

/**
 * Keeps the text of unchanged records, as a running chronometer changes one record twice a second.
 */
const toText = (record: object) => {
  const text = texts.get(record) ?? JSON.stringify(record)
  texts.set(record, text)
  return text
}

export const writeStoredState = (state: RootState) => {
  const records = storeConfig.whitelist.map(key => {
    // auth goes round the cache, as its text is made from a fresh copy without the token.
    const text = key === "auth" ? JSON.stringify(withoutToken(state.auth)) : toText(state[key])
    return `${JSON.stringify(key)}:${text}`
  })
  const entry = `{"version":${storeConfig.version},"state":{${records.join()}}}`
  return keyValueStorage.setItem(storeConfig.key, entry)
}
