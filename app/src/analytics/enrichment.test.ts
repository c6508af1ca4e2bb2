/*
 * Runs the real loggers, enrichment and client, with hashing and the partner service replaced, and
 * reads what was sent from the end of `globalThis.__analytics`. The screen state and the store
 * live in modules and carry over between tests, so order matters: the first test needs a state in
 * which no screen has been viewed.
 */
import { setPartnerParameters } from "@/platform/vendors/attributionService"
import { analyticsCreators } from "@/store/slices/analytics"
import { localizationCreators } from "@/store/slices/localization"
import { userCreators } from "@/store/slices/user"
import { store } from "@/store/store"

import { logAddPaymentInfoConsultation, logSignup } from "./accountEvents"
import { logViewWeeklyTip } from "./contentEvents"
import { logEvent, logScreenView, setDynamicLinkOrigin, setNotificationOrigin } from "./enrichment"
import { logUserSelectedPurpose } from "./trackerEvents"

jest.mock("@/platform/vendors/attributionService", () => ({ setPartnerParameters: jest.fn() }))
// The fake digest keeps its input readable, so an expected value also shows how the text was
// prepared before hashing.
jest.mock("@/platform/identity/crypto", () => ({
  getUuid: () => "uuid",
  sha256: async (text: string) => `digest of ${text}`,
}))

const getLastEvent = () => globalThis.__analytics?.at(-1)

/**
 * The screen view must come first, since it moves the current screen to the previous one and drops
 * origins meant for another screen.
 */
const logFrom = async (screenName: string) => {
  await logScreenView({ screenName, screenClass: screenName })
  await logEvent("AddDiaper")
  return getLastEvent()?.values
}

test("an event says where the user was, and a notification or link counts until the next screen", async () => {
  await logEvent("AddDiaper")
  expect(getLastEvent()?.values).toEqual({ locale: "fr" })

  expect(await logFrom("home")).toEqual({ locale: "fr", screen: "home" })
  // Both origins name "x", and the notification wins. Moving to "y" then clears both, so the
  // origin is again the previous screen, "x".
  setDynamicLinkOrigin("x")
  setNotificationOrigin("x")
  expect(await logFrom("x")).toMatchObject({ origin_screen: "notification", screen: "x" })
  expect(await logFrom("y")).toMatchObject({ origin_screen: "x", screen: "y" })
  setDynamicLinkOrigin("z")
  expect(await logFrom("z")).toMatchObject({ origin_screen: "deep-link", screen: "z" })
})

test("values become texts, except lists and the revenue; the caller's own screen wins", async () => {
  // The alpha-3 code is stored as given, and the two-letter "US" expected below is derived from
  // it.
  store.dispatch(localizationCreators.setStoreCountry({ countryCode: "USA", lang: "en-US" }))
  await logEvent("AddDiaper", {
    count: 2.5,
    reminder: true,
    age_level: undefined,
    child: null,
    items: [{ id: 1 }],
    revenue: 12.5,
    screen: "mine",
  })
  expect(getLastEvent()?.values).toMatchObject({
    count: "2.5",
    reminder: "true",
    age_level: "undefined",
    child: "null",
    items: [{ id: 1 }],
    revenue: 12.5,
    screen: "mine",
    storeCountry: "USA",
    storeCountryIso2: "US",
  })
})

test("a sign-up carries the digests of the new account, not the account", async () => {
  // The stored login differs from the account passed to `logSignup`, so any of its values in the
  // event would show that the wrong person was described.
  store.dispatch(userCreators.setLoginData({ id: 1, email: "old@b.example", phone: "+331" }))
  store.dispatch(analyticsCreators.setFbMetadatas({ fbclid: "click" }))
  // The e-mail must be trimmed and lower-cased before hashing. The empty phone and blank name must
  // yield no digest, and the empty phone must not fall back to the stored one.
  await logSignup({ method: "email" }, { userId: 7, email: " A@b.example ", phone: "", name: " " })
  const sent = getLastEvent()
  expect(sent?.subject).toBe("signup")
  expect(sent?.values).toMatchObject({
    method: "email",
    hashedEmail: "digest of a@b.example",
    userId: "7",
    fbc: "click",
    country: "digest of us",
  })
  // The keys themselves must be missing: an undefined value would still be sent, as the text
  // "undefined".
  for (const absent of ["email", "phone", "hashedPhone", "hashedFirstName", "ge"]) {
    expect(sent?.values).not.toHaveProperty(absent)
  }
  expect(setPartnerParameters).toHaveBeenCalledWith({
    em: "digest of a@b.example",
    external_id: "7",
    fbc: "click",
    country: "digest of us",
  })
})

test("loggers that shape their record", async () => {
  await logAddPaymentInfoConsultation({ value: 49 })
  expect(getLastEvent()).toMatchObject({
    subject: "add_payment_info",
    values: { items: [{ item_brand: "consultation" }], revenue: 49, currency: "EUR" },
  })
  await logViewWeeklyTip({ id: 3, category: "", weekNumber: 12, offset: 0 })
  expect(getLastEvent()?.values).toMatchObject({
    content_type: "weekly_tip",
    item_id: "3",
    item_category: "none",
    offset: "none",
  })
  // The purpose picks the event name and is not sent as a property.
  await logUserSelectedPurpose({ purpose: "CONCEPTION", from: "preferences" })
  expect(getLastEvent()?.subject).toBe("userSelectedConceptionPurpose")
  expect(getLastEvent()?.values).not.toHaveProperty("purpose")
})
