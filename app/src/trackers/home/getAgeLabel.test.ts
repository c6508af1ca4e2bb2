/*
 * Checks the age label in English against births and reference dates at the borders between units,
 * where the wording changes or the smaller part drops out.
 */
import { bootstrapI18n, i18n, setLocale } from "@/translations/i18n"

import { getAgeLabel } from "./getAgeLabel"

// The language must be set before the table runs, as its expected labels are English texts with
// their plural forms.
beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

test.each([
  ["2024-01-01", "2024-01-01T10:00", "Birth"],
  ["2024-01-01", "2024-01-04T12:00", "3 days"],
  ["2024-01-01", "2024-01-11", "1 week and 3 days"],
  ["2024-01-01", "2024-01-15", "2 weeks"],
  ["2024-01-01", "2024-01-31", "4 weeks and 2 days"],
  ["2024-01-01", "2024-03-06", "2 months and 5 days"],
  ["2024-01-01", "2025-03-01", "1 year and 2 months"],
  ["2024-01-01", "2026-01-01", "2 years"],
  // Over the change to summer time, and from the end of a long month.
  ["2025-03-28", "2025-03-31", "3 days"],
  ["2025-01-31", "2025-02-28", "1 month"],
])("born on %s, on %s: %s", (birthDay, referenceDate, label) => {
  expect(getAgeLabel({ birthDay, referenceDate, t: i18n.t })).toBe(label)
})
