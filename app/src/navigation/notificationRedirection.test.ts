/*
 * Presses notifications with various data and checks which screen, link or nothing at all follows.
 * Navigation, the link router and the analytics calls are mocked, while the store, the tables and
 * the history tabs are real. `press` goes through the same entry point as the app, and `getOpened`
 * reads the outcome from the last call of `navigate`. The clock and the user are set anew before
 * each test, as the destinations depend on both.
 */
import "@/screens/Cycle/register"
import "@/screens/Diapers/register"
import { setNotificationOrigin } from "@/analytics/enrichment"
import { resetAll } from "@/store/resetAll"
import { userCreators } from "@/store/slices/user"
import { store } from "@/store/store"

import { handleDynamicLinks } from "./linkRouter"
import { navigate } from "./navigate"
import { handleNotificationRedirection } from "./notificationRedirection"

jest.mock("./navigate", () => ({ navigate: jest.fn(), push: jest.fn() }))
jest.mock("./linkRouter", () => ({ handleDynamicLinks: jest.fn() }))
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  sendReadNotification: jest.fn(),
}))
jest.mock("@/analytics/enrichment", () => ({ setNotificationOrigin: jest.fn() }))

/**
 * Without a `messageId` a press never counts as a repeat, so tests can press at will although the
 * module keeps the last id between them.
 */
const press = (data: Record<string, unknown>, messageId?: string) =>
  handleNotificationRedirection({ messageId, data }, store)

/**
 * Gives "navigator/screen" with the nested parameters, or the plain route name with its own. If
 * nothing was opened, both are undefined.
 */
const getOpened = () => {
  const [name, params] = (jest.mocked(navigate).mock.lastCall ?? []) as [string?, object?]
  const { screen, params: nested } = { screen: undefined, params: undefined, ...params }
  return screen ? [`${name}/${screen}`, nested] : [name, params]
}

beforeEach(() => {
  // The tips count their days back from this date, so the offsets further down hold only for it.
  jest.useFakeTimers({ now: new Date("2026-03-20T12:00:00") })
  jest.clearAllMocks()
  store.dispatch(resetAll())
  store.dispatch(
    userCreators.userSuccess({
      id: 1,
      kids: [{ id: 42, firstName: "A", sex: "f", birthDay: "2025-01-01" }],
    }),
  )
})
afterEach(() => jest.useRealTimers())

/**
 * The empty parameters matter: without them `navigate` would keep the ones that the home tab was
 * opened with before.
 */
const HOME = ["tabBarNavigator/homeTab", {}]
const chat = { type: "transactional", subtype: "chat", discussionId: "7", subjectId: "8" }

// Covers the fallbacks as well as the plain cases. Kid 43 isn't one of the user's, so the chat tab
// opens instead of the room. `strapiId` 7 wins over `featuredContentId` 9. An age of 30 months
// ends at month 23, and a missing one counts as 0. "abc" is no child id, so the diaper screen
// opens without one, while the number 5 is read as a text first and works. "constructor" and
// "toString" exist on every object but aren't rows of the tables, so they lead home.
test.each([
  [chat, ["chatNavigator/roomChatScreen", { discussionId: 7, subjectId: 8 }]],
  [
    { ...chat, kidId: "42" },
    ["chatNavigator/roomChatScreen", { discussionId: 7, subjectId: 8, childId: 42 }],
  ],
  [{ ...chat, kidId: "43" }, ["tabBarNavigator/chatTab", undefined]],
  [
    { type: "transactional", category: "consultation" },
    ["consultationNavigator/consultationScreen", undefined],
  ],
  [{ type: "transactional", subtype: "chatSatisfaction" }, HOME],
  [{ type: "marketing", subtype: "posts", slug: "a" }, ["postDetailScreen", { slug: "a" }]],
  [{ type: "marketing", subtype: "posts" }, HOME],
  [
    { type: "marketing", subtype: "featuredContent", strapiId: "7", featuredContentId: "9" },
    ["homeNavigator/featuredContentRedirectionScreen", { featuredContentId: 7 }],
  ],
  [
    { type: "marketing", subtype: "childProgression", ageInMonths: "30" },
    ["homeNavigator/childProgressionScreen", { targetMonth: 23 }],
  ],
  [
    { type: "marketing", subtype: "childProgression" },
    ["homeNavigator/childProgressionScreen", { targetMonth: 0 }],
  ],
  [
    { type: "journaling", subtype: "diaperAdd", childId: "abc" },
    ["journalingNavigator/diaperScreen", undefined],
  ],
  [
    { type: "journaling", subtype: "childFeed", childId: 5 },
    ["journalingNavigator/addMealScreen", { childId: 5, latestMeasure: "BREAST" }],
  ],
  [{ type: "journaling", subtype: "other" }, ["tabBarNavigator/journalingTab", undefined]],
  [
    { type: "cycleTracker", subtype: "cycleEndReminder" },
    ["journalingNavigator/addCycleScreen", undefined],
  ],
  [{ type: "cycleTracker" }, ["journalingNavigator/fertilityScreen", undefined]],
  [
    { type: "therapy", subtype: "landing", slug: "a" },
    ["therapyNavigator/landingScreen", { slug: "a", originScreen: "notification" }],
  ],
  [{ type: "constructor", subtype: "toString" }, HOME],
  [{}, HOME],
])("%j opens %j", (data, expected) => {
  press(data)
  expect(getOpened()).toEqual(expected)
})

// Here a row returns null, which must not fall back to the home tab: the thread, the cycle
// position or the item is missing, or the user has no active pregnancy.
test.each([
  { type: "transactional", subtype: "chatThreadMessage" },
  { type: "marketing", subtype: "pregnancy" },
  { type: "marketing", subtype: "fertiTip", cycleNumber: "2" },
  { type: "therapy", subtype: "details", slug: "a" },
])("%j opens nothing", data => {
  press(data)
  expect(navigate).not.toHaveBeenCalled()
})

// An empty `deepLink` still counts as a link, while an empty link of the campaign gives way to the
// next one. The campaign is read from a record as well as from JSON.
test.each([
  [{ deepLink: "qelhub://a", type: "marketing" }, "qelhub://a"],
  [{ deepLink: "", type: "marketing" }, ""],
  [{ CIO: { push: { link: "qelhub://b" }, link: "qelhub://c" } }, "qelhub://b"],
  [{ CIO: JSON.stringify({ push: { link: "" }, link: "qelhub://c" }) }, "qelhub://c"],
])("%j follows its link", (data, link) => {
  press(data)
  expect(handleDynamicLinks).toHaveBeenCalledWith(link, store, true)
  expect(navigate).not.toHaveBeenCalled()
})

// Only the repeated id "1" is dropped; "2" opens the same screen again.
test("a message acts once", () => {
  press({ type: "marketing", subtype: "explorer" }, "1")
  press({ type: "marketing", subtype: "explorer" }, "1")
  expect(navigate).toHaveBeenCalledTimes(1)
  press({ type: "marketing", subtype: "explorer" }, "2")
  expect(navigate).toHaveBeenCalledTimes(2)
  expect(setNotificationOrigin).toHaveBeenCalledWith("exploreTab")
})

// The offset counts back from today, March 20. A child born on March 10 has 11 daily tabs, and
// March 18 is 2 back. A day before the birth stops at the last tab, 10, and a day to come at 0. In
// the weekly history 13 days back give 1, and 70 days back stop at 3, the last of 4 tabs.
test.each([
  ["tip", { birthDay: "2026-03-10", currentDate: "2026-03-18" }, 11, 2],
  ["tip", { birthDay: "2026-03-10", currentDate: "2025-01-01" }, 11, 10],
  ["tip", { birthDay: "2026-03-10", currentDate: "2026-04-01" }, 11, 0],
  ["tip", { expectedEnd: "2026-06-01", currentDate: "2026-03-20" }, 31, 0],
  ["weeklyTip", { birthDay: "2023-03-20", currentDate: "2026-01-09" }, 4, 3],
  ["weeklyTip", { birthDay: "2023-03-20", currentDate: "2026-03-07" }, 4, 1],
])("an old %s %j stays within its tabs", (subtype, dates, tabs, offset) => {
  press({ type: "marketing", subtype, ...dates })
  const [, params] = getOpened()
  // Compares just the number of tabs, not what they hold.
  expect(params).toMatchObject({ offset, tabsTArgs: expect.objectContaining({ length: tabs }) })
})
