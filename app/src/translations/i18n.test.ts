/*
 * Runs the i18n module against the app's own catalogs, with the device's region mocked. The tests
 * of the first group build on each other: the language and the texts that one leaves behind are
 * the starting point of the next. One test then works on a fresh copy of the module, and the last
 * group reads keys through fallback, plural, context, nesting and formatting.
 */
import type { UserLocale } from "@/domain/locale"

import { CATALOGS } from "./catalogs"
import {
  bootstrapI18n,
  connectTranslations,
  defaultLocale,
  deprecatedT,
  i18n,
  setLocale,
} from "./i18n"

/**
 * Read at each call, so a test can change the country later. Jest lifts the mock above the imports
 * and lets its factory use outer variables only if their names begin with "mock".
 */
let mockRegion = "GB"
jest.mock("@/platform/device/deviceInfo", () => ({
  getDeviceLocale: () => ({ regionCode: mockRegion }),
}))

const onLanguageApplied = jest.fn()
const isLoaded = (tag: string) => i18n.hasResourceBundle(tag, "translation")

afterEach(() => jest.useRealTimers())
beforeEach(() => {
  onLanguageApplied.mockClear()
  connectTranslations({ onLanguageApplied })
})

describe("languages", () => {
  it("starts in French without loading another language", async () => {
    await bootstrapI18n()
    expect(defaultLocale()).toBe("fr")
    expect(onLanguageApplied).toHaveBeenLastCalledWith("fr")
    expect(deprecatedT("COMMON.YES")).toBe("Oui")
    expect(Object.keys(CATALOGS).filter(isLoaded)).toEqual(["fr"])
  })

  it("switches when the texts are there, then at once", async () => {
    // Not awaited yet: the old language has to stay in use until the new texts have arrived.
    const switched = setLocale("en-US")
    expect(deprecatedT("COMMON.YES")).toBe("Oui")
    expect(onLanguageApplied).not.toHaveBeenCalled()
    await switched
    expect(onLanguageApplied).toHaveBeenLastCalledWith("en-US")
    expect([defaultLocale(), i18n.language, deprecatedT("COMMON.YES")]).toEqual([
      "en-US",
      "en-US",
      "Yes",
    ])

    // French is already loaded, so the switch has to be complete when `setLocale` returns; hence
    // no await before the check.
    void setLocale("fr")
    expect([defaultLocale(), deprecatedT("COMMON.YES")]).toEqual(["fr", "Oui"])
  })

  it("ends in the language that was asked for last", async () => {
    // Asked for first but overtaken by "en"; it must not be applied when its own loading ends.
    const slow = setLocale("en-CA")
    await setLocale("en")
    await slow
    expect(defaultLocale()).toBe("en")
    expect(onLanguageApplied.mock.calls).toEqual([["en"]])
  })

  it("keeps the texts it has while a language can't be loaded, and tries again", async () => {
    jest.useFakeTimers()
    const load = CATALOGS.es
    // Makes the first load fail. Spanish is announced all the same, while the texts stay English
    // from the test before, until a retry within two seconds finds the restored loader.
    CATALOGS.es = () => Promise.reject(new Error("offline"))
    const switched = setLocale("es")
    // Zero milliseconds let the rejected promise settle without reaching the retry.
    await jest.advanceTimersByTimeAsync(0)
    expect(onLanguageApplied).toHaveBeenLastCalledWith("es")
    expect(deprecatedT("COMMON.YES")).toBe("Yes")

    CATALOGS.es = load
    await jest.advanceTimersByTimeAsync(2000)
    await switched
    expect(deprecatedT("COMMON.YES")).toBe("Sí")
  })
})

it("fetches the other languages when a text is missing, and draws again", async () => {
  // The shared copy already holds French. A fresh one starts without it, so the text is really
  // missing at the first look-up.
  jest.resetModules()
  const fresh = require("./i18n") as typeof import("./i18n")
  await fresh.bootstrapI18n("en")
  // Listens before the look-up, since that look-up is what starts the loading.
  const redrawn = new Promise(resolve => fresh.i18n.on("languageChanged", resolve))
  expect(fresh.deprecatedT("PAYMENT.CGV_TEXT_2")).toBe("PAYMENT.CGV_TEXT_2")
  await redrawn
  expect(fresh.deprecatedT("PAYMENT.CGV_TEXT_2")).toBe(", les ")
  expect(fresh.deprecatedT("COMMON.YES")).toBe("Yes")
})

describe("look-ups", () => {
  beforeAll(async () => {
    // The next test passes `lng` to `t` without switching, so fr, en and es have to be there
    // already; `catalogsOf` pairs es-MX with es and en-US with en.
    for (const tag of ["en-US", "es-MX", "fr", "en-CA"] as const) await setLocale(tag)
    const texts = {
      PAIR: "{{count}} one",
      PAIR_plural: "{{count}} many",
      PAIR_7: "week {{context}}",
      PAIR_7_plural: "weeks {{context}}",
      GREETING: "$t(COMMON.YES) {{name}}, {{ name }}",
      NESTED: '$t(TEST.PAIR, {"count": {{days}} }) of {{name}}',
    }
    i18n.addResourceBundle("en", "translation", { TEST: texts })
    i18n.addResourceBundle("fr", "translation", {
      TEST: { ONLY_FRENCH: "{{count}} jour", ONLY_FRENCH_plural: "{{count}} jours" },
    })
  })

  it.each(["fr", "en", "es"] as const)("%s names the emergency number of the country", locale => {
    // For a country of 911, the catalog format passes the context "911" to nested texts. CA is on
    // that list; FR isn't, and gets the plain text with 112.
    const read = (region: string) => {
      mockRegion = region
      return i18n.t("CHAT.LEGAL", { lng: locale })
    }
    expect(read("CA")).toMatch(/ 911\./)
    expect(read("FR")).toMatch(/ 112 /)
    expect(read("FR")).not.toMatch(/911/)
  })

  // Looks like marks on purpose: as an inserted value it has to come out untouched, even when the
  // same call has a count to fill in.
  const name = "$t(COMMON.YES) {{count}} & co"

  // Regional tags without a catalog, such as en-AU or de-AT, read the base language. The mocked
  // region is not a country of 911 here, so the 911 in the en-US and es-MX rows comes from their
  // own texts. Zero is plural in English but singular in French, and a count given as a string,
  // "12+", takes the singular form. Context 7 picks PAIR_7 or PAIR_7_plural, while context 8 has
  // no text of its own and falls back to the plain pair.
  it.each([
    // chain
    ["en-US", "COMMON.STAFF.PROFESSION.midwife", {}, "Certified Nurse Midwife"],
    ["en-CA", "COMMON.STAFF.PROFESSION.midwife", {}, "Certified Nurse Midwife"],
    ["en-AU", "COMMON.STAFF.PROFESSION.midwife", {}, "Midwife"],
    ["en-US", "COMMON.TODAY", {}, "Today"],
    ["fr-CA", "COMMON.YES", {}, "Oui"],
    ["de-AT", "COMMON.YES", {}, "Ja"],
    ["es-MX", "COMMON.YES", {}, "Sí"],
    ["es", "TEST.ONLY_FRENCH", { count: 1 }, "1 jour"],
    ["en-US", "NO.SUCH", {}, "NO.SUCH"],
    ["en-US", "NO.SUCH", { defaultValue: name }, name],
    ["en-US", "COMMON.DAYS", {}, "COMMON.DAYS"],
    // emergency numbers
    ["en-US", "CHAT.LEGAL", {}, expect.stringContaining("call 911.")],
    ["en", "CHAT.LEGAL", {}, expect.stringContaining("call 999 or 112")],
    ["es-MX", "CHAT.LEGAL", {}, expect.stringContaining("911")],
    // plural
    ["en", "TEST.PAIR", { count: 1 }, "1 one"],
    ["en", "TEST.PAIR", { count: 0 }, "0 many"],
    ["en", "TEST.PAIR", { count: "12+" }, "12+ one"],
    ["en", "COMMON.WEEK_plural", {}, "weeks"],
    ["en", "FERTILITY.STATISTICS.MEAN_CYCLE_DURATION.VALUE", { count: 28 }, "28 d"],
    ["fr", "TEST.ONLY_FRENCH", { count: 0 }, "0 jour"],
    ["fr", "TEST.ONLY_FRENCH", { count: 2 }, "2 jours"],
    // context
    ["en", "TEST.PAIR", { count: 2, context: 7 }, "weeks 7"],
    ["en", "TEST.PAIR", { count: 1, context: 7 }, "week 7"],
    ["en", "TEST.PAIR", { count: 2, context: 8 }, "2 many"],
    ["en", "COMMON.ORDINAL.SHORT", { context: 3 }, "3rd"],
    [
      "en",
      "END_ONBOARDING_ADDED_VALUE_ACTION.INTRO.TITLE.CHILD_UNDER_TWO",
      { context: 0 },
      expect.stringContaining("less than a month"),
    ],
    // nesting, and values that look like marks
    [
      "en",
      "PREGNANCY_CALENDAR.PROGRESSION.DETAIL.REMAINING",
      { weeks: 3, days: 1 },
      "**3 weeks and 1 day** before your due date.",
    ],
    ["en", "PREGNANCY_CALENDAR.PROGRESSION.TRIMESTER", { trimester: 2 }, "2nd trimester"],
    [
      "en",
      "AUTH.SUCCESS_REGISTER.TITLE",
      { name: "$t(COMMON.YES)", context: "masculine" },
      "Welcome $t(COMMON.YES)",
    ],
    ["en", "TEST.GREETING", { name, count: 1 }, `Yes ${name}, ${name}`],
    ["en", "TEST.NESTED", { name, days: 2 }, `2 many of ${name}`],
    // placeholders
    ["en", "AUTH.SUCCESS_REGISTER.TITLE", { name: "" }, "Welcome "],
    ["en", "AUTH.SUCCESS_REGISTER.TITLE", { name: "$& <b>" }, "Welcome $& <b>"],
    // amounts
    ["en", "PAYMENT.BUTTON_PURCHASE", { price: 45 }, "Confirm and Pay €45.00"],
    ["en", "PAYMENT.BUTTON_PURCHASE", { price: 45, currency: "GBP" }, "Confirm and Pay £45.00"],
    [
      "en",
      "PAYMENT.BUTTON_PURCHASE",
      { price: 45, formatParams: { price: { currency: "USD" } } },
      "Confirm and Pay $45.00",
    ],
  ])("%s %s %j", async (locale, key, options, expected) => {
    await setLocale(locale as UserLocale)
    expect(deprecatedT(key, options as { count?: number })).toEqual(expected)
  })

  it("reads a node in table order, each text through the whole chain", async () => {
    await setLocale("en-US")
    const values = (key: string) => Object.values(i18n.t(key, { returnObjects: true }) as object)
    expect(values("COMMON.DAYS.LONG")).toEqual([
      "Monday",
      "Tuesday",
      "Wednesday",
      "Thursday",
      "Friday",
      "Saturday",
      "Sunday",
    ])
    expect(values("COMMON.MONTHS.SHORT")).toHaveLength(12)
    expect(values("CHAT.IRRA.LOADING")[0]).toBe("Carefully analyzing your message...")
    // THERAPY is not among the sections of `EN_US_TRANSLATIONS`, so this node shows that whole
    // objects, too, come through the fallback with their keys in order.
    expect(
      Object.keys(i18n.t("THERAPY.LIST.FAQ.QUESTIONS", { returnObjects: true }) as object),
    ).toEqual(["PACE", "CONCEPTION"])
  })

  it("takes a key prefix, and still nests from the root", () => {
    // The catalog format looks nested keys up with `i18n.t`, which knows nothing of this prefix,
    // so catalogs have to write them in full.
    const t = i18n.getFixedT(null, null, "PARENT_OFFER.LANDING")
    expect(t("SECTIONS.TIMELINE.STEPS.1.TITLE")).toBe(i18n.t("PARENT_OFFER.STEPS.1"))
  })
})
