/*
 * Tests the rules behind the settings that need no rendering: staff addresses, feedback forms, the
 * language list, account changes and the grouping of configuration rows.
 */
import { UserLocale } from "@/domain/locale"
import type { ConfigValue } from "@/platform/vendors/remoteConfigService.types"

import { getConfigRows } from "./configRows"
import { getFeedbackForm } from "./feedback"
import { getAccountChanges, type InformationValues, LANGUAGES } from "./informationForm"
import { isStaffAddress } from "./useHasDebugAccess"

// The third case ends in the domain but not in "@" plus the domain, and the fourth only contains
// it. The empty domain must match no one.
test.each([
  ["ada@qel.example", "qel.example", true],
  ["Ada@QEL.example", "qel.Example", true],
  ["ada@notqel.example", "qel.example", false],
  ["ada@qel.example.org", "qel.example", false],
  ["ada@qel.example", "", false],
  [undefined, "qel.example", false],
])("%s belongs to the staff of %j: %s", (email, domain, isStaff) => {
  expect(isStaffAddress(email, domain)).toBe(isStaff)
})

test.each([
  ["en-CA", "en-north-america"],
  ["fr-CA", "fr"],
  ["es-MX", "es-mx"],
  ["de-AT", "general"],
] as const)("%s has the feedback form %s", (locale, form) => {
  expect(getFeedbackForm(locale)).toBe(`https://forms.qel.example/${form}`)
})

test("testers can choose every language once", () => {
  // Both sides are sorted, so order doesn't matter, but a missing or repeated language makes the
  // lists differ.
  expect(LANGUAGES.map(({ value }) => value).sort()).toEqual(Object.values(UserLocale).sort())
})

test("the account is sent its own answers, and a language only when it is new", () => {
  const values: InformationValues = {
    firstName: "Ada",
    email: "ada@demo.example",
    preferredSystem: "imperial",
    locale: "en",
  }
  const person = { firstName: "Ada", email: "ada@demo.example" }
  // The JSON round trip drops undefined fields, so an unanswered consent disappears while false is
  // kept.
  const getBody = (changes: Partial<InformationValues>) =>
    JSON.parse(JSON.stringify(getAccountChanges({ ...values, ...changes }, "en")))
  expect(getBody({})).toEqual(person)
  expect(getBody({ anonymousResearchConsent: false, locale: "fr" })).toEqual({
    ...person,
    anonymousResearchConsent: false,
    locale: "fr",
  })
})

test("settings are listed in order, each with its variants, and found by key or value", () => {
  const value = (text: string): ConfigValue => ({
    asString: () => text,
    asNumber: () => Number(text),
    asBoolean: () => text === "true",
  })
  const keys = [
    "pregnancyCalendarIntroForm_es_MX",
    "chatIntroForm_en",
    "pregnancyCalendarIntroForm",
    "chatEnable_fr",
    "chatIntroForm",
    "pregnancyCalendarIntroForm_es",
    "chatEnable",
    "pregnancyCalendarIntroForm_en_US",
    "pregnancyCalendarIntroForm_en",
  ]
  const values = Object.fromEntries(keys.map(key => [key, value(`Value of ${key}`)]))
  const rows = getConfigRows(values, "")
  expect(rows.map(({ key }) => key)).toEqual([...keys].sort())
  // A row ends its group when the next key lacks its own key without the last three characters:
  // chatEnable_fr gives "chatEnable", which chatIntroForm doesn't contain. The last row is never
  // marked, and the _es row doesn't end a group because the _es_MX key contains the base key.
  expect(rows.filter(({ isGroupEnd }) => isGroupEnd).map(({ key }) => key)).toEqual([
    "chatEnable_fr",
    "chatIntroForm_en",
    "pregnancyCalendarIntroForm_en_US",
  ])
  expect(getConfigRows(values, "VALUE OF CHATE")).toHaveLength(2)
})
