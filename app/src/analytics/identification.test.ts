/*
 * Checks which traits are built, when they are sent again and what the advertising partner is told
 * about consent. The network client, the attribution service and the notification permission are
 * mocked, while the store is the real one, because the sync functions compare new traits with what
 * the store recorded as sent. Each test therefore starts from a reset store and reads the outcome
 * from the mocks' calls.
 */
import { UNKNOWN_COUNTRY } from "@/domain/locale"
import { getPushPermission } from "@/platform/notifications/notifications"
import { allowAdvertisingUse, sharePartnerOptions } from "@/platform/vendors/attributionService"
import { resetAll } from "@/store/resetAll"
import { analyticsCreators } from "@/store/slices/analytics"
import { store } from "@/store/store"

import { identify } from "./client"
import {
  formatIdentification,
  getDetailIdentification,
  syncAdvertisingUse,
  syncDmaConsentWithAdjust,
} from "./identification"
import {
  identifyAttribution,
  identifyDetailedUser,
  identifySignedInUser,
  identifyWhenChanged,
} from "./identitySync"

jest.mock("./client", () => ({ identify: jest.fn() }))
// syncAdvertisingUse chains .catch on the result of allowAdvertisingUse, so that mock has to
// return a promise. The result of sharePartnerOptions is merely awaited, and undefined will do.
jest.mock("@/platform/vendors/attributionService", () => ({
  allowAdvertisingUse: jest.fn(async () => {}),
  sharePartnerOptions: jest.fn(),
}))
jest.mock("@/platform/notifications/notifications", () => ({ getPushPermission: jest.fn() }))

const ANNA = { id: 7, email: "anna@b.example", firstName: "Anna" }

beforeEach(() => {
  // This clears the recorded calls but keeps the implementations given in the mock factories.
  jest.clearAllMocks()
  jest.mocked(getPushPermission).mockResolvedValue("undetermined")
  // The store is shared by all tests here. Traits recorded as sent in one would make the next see
  // no change and send nothing.
  store.dispatch(resetAll())
})
afterEach(() => jest.useRealTimers())

test("the person's traits", () => {
  // The children's ages depend on today's date. On this day the first child is 20 full months old
  // and the second 2, so the smaller number, "2", is expected.
  jest.useFakeTimers({ now: new Date("2025-01-15T12:00:00Z") })
  const child = { id: 1, firstName: "Léo", sex: "m" } as const
  const kids = [
    { ...child, birthDay: "2023-05-10" },
    { ...child, birthDay: "2024-11-02" },
  ]
  expect(formatIdentification({ ...ANNA, kids, coparent: null, createdAt: "2024-01-01" })).toEqual({
    id: "7",
    email: "anna@b.example",
    name: "Anna",
    phone: undefined,
    youngestKidAge: "2",
    pregnancyWeeks: "",
    createdAt: "2024-01-01T00:00:00.000Z",
    SharedAccount: "",
  })
  // A null co-parent gives an empty SharedAccount, which can clear an earlier one; a record
  // without the field must leave the trait out.
  expect(formatIdentification(ANNA)).not.toHaveProperty("SharedAccount")
})

test("the settings among the traits; nothing without an e-mail", async () => {
  expect(await getDetailIdentification({ id: 7 })).toBeUndefined()
  const traits = await getDetailIdentification({ ...ANNA, fbclid: "click", ad_id: "" })
  // The permission is "undetermined", and anything but "granted" becomes "false". The version
  // isn't in the input: it comes from the remote settings.
  expect(traits).toMatchObject({
    notificationPermission: "false",
    minimumRequiredVersion: "1.5.29",
    fbclid: "click",
  })
  expect(traits).not.toHaveProperty("ad_id")
})

test("a full record is sent again only when something in it is new", async () => {
  // The first call records its traits in the store, so the second finds no difference. A new first
  // name then sends the whole record, e-mail included.
  await identifyDetailedUser(ANNA)
  await identifyDetailedUser(ANNA)
  expect(identify).toHaveBeenCalledTimes(1)
  await identifyDetailedUser({ ...ANNA, firstName: "Anne" })
  expect(identify).toHaveBeenLastCalledWith(
    "7",
    expect.objectContaining({ name: "Anne", email: "anna@b.example" }),
  )
})

test("single traits and a new campaign are sent once, and only for a known user", async () => {
  // Without an id the traits are dropped, and identifyAttribution finds no id among the data sent
  // so far.
  await identifyWhenChanged({ goal: "Conception" })
  store.dispatch(analyticsCreators.setFbMetadatas({ campaign_id: "spring" }))
  await identifyAttribution()
  expect(identify).not.toHaveBeenCalled()

  // The campaign stored earlier goes out with this first call. The two calls after it find both
  // the goal and the campaign already recorded.
  await identifyWhenChanged({ id: "7", goal: "Conception" })
  await identifyWhenChanged({ id: "7", goal: "Conception" })
  await identifyAttribution()
  expect(jest.mocked(identify).mock.calls).toEqual([
    ["7", { goal: "Conception", campaign_id: "spring" }],
  ])

  // The goal isn't repeated here, since identifyAttribution passes on just the id and the campaign
  // fields.
  store.dispatch(analyticsCreators.setFbMetadatas({ campaign_id: "summer" }))
  await identifyAttribution()
  expect(identify).toHaveBeenLastCalledWith("7", { campaign_id: "summer" })
})

test("a sign-in is sent unless the same user is known", async () => {
  await identifySignedInUser(ANNA)
  await identifySignedInUser(ANNA)
  expect(jest.mocked(identify).mock.calls).toEqual([
    ["7", { email: "anna@b.example", name: "Anna" }],
  ])
})

test.each([
  ["outside Europe nothing", false, true, true, []],
  ["a refusal", true, false, false, [{ eea: "1", ad_personalization: "0", ad_user_data: "0" }]],
  ["half a consent", true, true, false, [{ eea: "1", ad_personalization: "1", ad_user_data: "0" }]],
])(
  "the advertising partner hears of %s",
  async (_, isEeaUser, adPersonalization, adUserData, sent) => {
    // The three flags of a row are the EEA membership, the personalization consent and the user
    // data consent. Each consent is turned into "1" or "0" by itself.
    const granularSettings = { isEeaUser, adPersonalization, adUserData }
    await syncDmaConsentWithAdjust({
      preference: null,
      granularSettings,
      lastSyncedWithAdjustAt: null,
    })
    expect(jest.mocked(sharePartnerOptions).mock.calls).toEqual(
      sent.map(options => ["google_dma", options]),
    )
  },
)

test.each([
  ["FRA", false, [{ personalization: false, userData: false }]],
  ["FRA", true, [{ personalization: true, userData: true }]],
  ["USA", false, [{ personalization: true, userData: true }]],
  // At the first start, before the country is known.
  [UNKNOWN_COUNTRY, false, []],
])("measuring in %s, allowed: %s", async (storeCountry, isAllowed, told) => {
  const { dmaConsent } = store.getState()
  const answer = { adPersonalization: isAllowed, adUserData: isAllowed }
  // isEeaUser keeps its stored value in all rows, as syncAdvertisingUse decides by the store
  // country instead.
  const granularSettings = { ...dmaConsent.granularSettings, ...answer }
  const state = { dmaConsent: { ...dmaConsent, granularSettings }, localization: { storeCountry } }
  await syncAdvertisingUse(state)
  // Each call has one argument, so flattening the calls gives the list of choices passed on, and
  // an empty list means no call.
  expect(jest.mocked(allowAdvertisingUse).mock.calls.flat()).toEqual(told)
})
