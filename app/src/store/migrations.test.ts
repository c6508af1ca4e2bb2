/*
 * Checks the migrations by the version a state was saved with: which steps run, what they change
 * and what they must leave alone.
 */
import { migrationStore } from "./migrations"

const metric = { height: "metric", weight: "metric", temperature: "metric", volumes: "metric" }
/**
 * 22:00 UTC on 14 October is midnight of the 15th at UTC+2, hence the expected day 2025-10-15.
 */
const pregnancy = { id: 7, expectedEnd: "2025-10-14T22:00:00.000Z" }

test("a state of version 2 gets its units, the notes group and a dated pregnancy", () => {
  const migrated = migrationStore(
    {
      localization: { locale: "fr", preferredSystem: { ...metric, weight: "imperial" } },
      pregnancySymptomPreferences: { MOOD: false },
      user: { data: { id: 1, pregnancy }, isFetching: false },
      auth: { isLogged: true },
    },
    2,
  )
  expect(migrated).toMatchObject({
    localization: { locale: "fr", preferredSystem: metric },
    pregnancySymptomPreferences: { MOOD: false, NOTES: true },
    user: { data: { id: 1, pregnancy: { id: 7, expectedEnd: "2025-10-15", start: "2025-01-15" } } },
    auth: { isLogged: true },
  })
  // Step 2 would add this key, but a state saved as version 2 already has that step behind it.
  expect(migrated.localization).not.toHaveProperty("canUpdateStoreCountry")
})

// The first row passes through steps 1 and 2, while the last one starts at step 3, which derives
// the units from the locale.
test.each([
  [0, { usedStoreCountry: "USA" }, { usedStoreCountry: "FRA", canUpdateStoreCountry: true }],
  [0, { usedStoreCountry: "GBR" }, { usedStoreCountry: "GBR" }],
  [1, { canUpdateStoreCountry: false }, { canUpdateStoreCountry: false }],
  [2, { locale: "en-US" }, { preferredSystem: { weight: "imperial", volumes: "imperial" } }],
])("version %i brings the localization %j forward", (version, localization, expected) => {
  expect(migrationStore({ localization }, version).localization).toMatchObject(expected)
})

// From version 4 only step 5 runs, and it skips a pregnancy that is empty, already dated by day or
// absent. From version 6 no step runs.
test.each([
  [4, { user: { data: { pregnancy: {} } } }],
  [4, { user: { data: { pregnancy: { id: 7, expectedEnd: "2025-10-15" } } } }],
  [4, { user: { data: { id: 1 } } }],
  [4, {}],
  [6, { localization: { locale: "en-US" } }],
])("a state of version %i without anything to change stays: %j", (version, state) => {
  expect(migrationStore(state, version)).toEqual(state)
})
