/*
 * Follows links through the real parser, table and store down to the mocked push, and compares
 * what would have been opened. The two registrations make /belly and /diaper known as tools. The
 * answer of handleDynamicLinks is checked apart from the opening, because a link may be accepted
 * without leading anywhere. The store is emptied before each test, so family data exists only
 * where a test puts it there.
 */
import "@/screens/Belly/register"
import "@/screens/Diapers/register"
import { setDynamicLinkOrigin, setNotificationOrigin } from "@/analytics/enrichment"
import { formatPregnancy } from "@/domain/pregnancy"
import { remoteConfigService } from "@/platform/vendors/remoteConfigService"
import { resetAll } from "@/store/resetAll"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { userCreators } from "@/store/slices/user"
import { store } from "@/store/store"

import { handleDynamicLinks } from "./linkRouter"
import { push } from "./navigate"

jest.mock("./navigate", () => ({ push: jest.fn() }))
jest.mock("@/analytics/enrichment", () => ({
  setDynamicLinkOrigin: jest.fn(),
  setNotificationOrigin: jest.fn(),
}))

const ORIGIN = "https://link.qel.example"
const open = (link: string) => handleDynamicLinks(ORIGIN + link, store)

/** What was opened, in the form of a path: "navigator/screen". */
const getOpened = () => {
  // With no call since the mocks were cleared there is no last call, and the empty array makes
  // both values undefined.
  const [name, params] = (jest.mocked(push).mock.lastCall ?? []) as [string?, object?]
  // A screen within a navigator is pushed as the navigator's name with { screen, params }; a root
  // screen is pushed with its parameters directly. The presence of screen tells the two apart.
  const { screen, params: nested } = { screen: undefined, params: undefined, ...params }
  return screen ? [`${name}/${screen}`, nested] : [name, params]
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date("2026-03-20T12:00:00") })
  store.dispatch(resetAll())
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

// Links without a usable item open a general screen instead: id=0 and id=x are no weekly tip, and
// fbclid=x belongs to a campaign. Unlisted parameters are dropped, as x=1 is from the pregnancy
// questions.
test.each([
  ["/posts?slug=night", "postDetailScreen", { slug: "night" }],
  ["/tip?id=12", "tipDetailScreen", { tipId: "12" }],
  ["/tip", "tipRedirectionScreen", undefined],
  ["/tip?fbclid=x", "tipRedirectionScreen", undefined],
  ["/weeklyTip?id=12", "homeNavigator/weeklyActivitiesScreen", { tipId: 12 }],
  ["/weeklyTip?id=0", "homeNavigator/weeklyTipRedirectionScreen", undefined],
  ["/weeklyTip?id=x", "homeNavigator/weeklyTipRedirectionScreen", undefined],
  ["/recipe?id=7", "journalingNavigator/recipeDetailScreen", { recipeId: 7 }],
  ["/recipe?campaign_name=x", "journalingNavigator/recipeScreen", undefined],
  ["/diaper?childId=3", "journalingNavigator/diaperScreen", { childId: 3 }],
  ["/diaper/add?childId=3", "journalingNavigator/addDiaperScreen", { childId: 3 }],
  ["/diaper/add?childId=abc", "journalingNavigator/diaperScreen", undefined],
  ["/diaper/add", "journalingNavigator/diaperScreen", undefined],
  ["/pregnancyFAQ?search=a%20b&x=1", "journalingNavigator/faqPregnancy", { search: "a b" }],
  ["/fertitips?cn=3", "homeNavigator/fertiTipRedirectionScreen", undefined],
  [
    "/therapy/detail?slug=a&itemId=5",
    "therapyNavigator/redirectionScreen",
    { slug: "a", therapyItemId: "5" },
  ],
  [
    "/invite?lookup=abc%3D%3D",
    "settingsNavigator/familyAccountAllowScreen",
    { qrCodeInvite: "abc==", from: "homeTab" },
  ],
  [
    "/attach/mobile/google?code=1",
    "settingsNavigator/openIdSignin",
    { redirectUrl: `${ORIGIN}/attach/mobile/google?code=1`, provider: "google", purpose: "attach" },
  ],
  ["/explorer", "tabBarNavigator/exploreTab", undefined],
])("%s opens %s", (link, screen, params) => {
  expect(open(link)).toBe(true)
  expect(getOpened()).toEqual([screen, params])
})

// True means that the link is one of the app's but has no target now: no slug, no pregnancy, no
// child of a fitting age. The appointment path has no row, /nowhere isn't known, and the broken
// percent code of the invitation makes decoding throw, so these answer false.
test.each([
  ["/posts", true],
  ["/pregnancy", true],
  ["/childMonthContent", true],
  ["/appointment", false],
  ["/nowhere", false],
  ["/invite?lookup=%E0%A4%A", false],
])("%s opens nothing and answers %s", (link, answer) => {
  expect(open(link)).toBe(answer)
  expect(push).not.toHaveBeenCalled()
})

// The child born in 2020 is too old for the monthly content and is passed over. The one born on 25
// December 2025 is two full months old on 20 March, hence targetMonth 2.
test("the family decides what a link shows", () => {
  const pregnancy = formatPregnancy({ id: 1, active: true, expectedEnd: "2026-08-01" }, "fr")
  const child = { firstName: "A", sex: "f" as const }
  store.dispatch(
    userCreators.userSuccess({
      id: 1,
      pregnancy,
      kids: [
        { ...child, id: 1, birthDay: "2020-01-01" },
        { ...child, id: 2, birthDay: "2025-12-25" },
      ],
    }),
  )
  open("/pregnancy")
  expect(getOpened()).toEqual(["pregnancyDetailScreen", undefined])
  open("/childMonthContent")
  expect(getOpened()).toEqual(["homeNavigator/childProgressionScreen", { targetMonth: 2 }])
  open("/belly")
  expect(getOpened()[1]).toEqual({
    initialTabIndex: store.getState().user.data.pregnancy?.elapsedMonths,
  })
})

// The slug in the link doesn't choose the version: sleep may open sleep_cs and the other way
// round. Turning sleep therapy off leaves other programmes, such as birth, untouched.
test.each([
  [{ sleepTherapyWithConsultation: true }, "/therapy/landing?slug=sleep", "sleep_cs"],
  [{ sleepTherapyWithConsultation: false }, "/therapy/landing?slug=sleep_cs", "sleep"],
  [{ enableSleepTherapy: false }, "/therapy/landing?slug=sleep", undefined],
  [{ enableSleepTherapy: false }, "/therapy/landing?slug=birth", "birth"],
])("with the switches %j %s opens the programme %s", (switches, link, slug) => {
  // The switches of the case are spread last, so they override the two defaults above them.
  remoteConfigService.setDefaults({
    enableSleepTherapy: true,
    sleepTherapyWithConsultation: false,
    ...switches,
  })
  expect(open(link)).toBe(!!slug)
  if (slug) expect(getOpened()[1]).toMatchObject({ slug, originScreen: "dynamicLinks" })
  else expect(push).not.toHaveBeenCalled()
})

test("a questionnaire starts from its beginning", () => {
  store.dispatch(formRunnerCreators.setStartFlowSlug("old"))
  open("/form-runner?slug=new")
  expect(store.getState().formRunner.startFlowSlug).toBe("")
  expect(getOpened()).toEqual(["deeplinkFormRunner", { slug: "new" }])
})

// The origin is usually the screen that opens. The assistant reports its path instead, and today's
// tip reports the detail screen although a redirection screen is opened. The third argument
// decides which of the two setters hears it.
test("analytics hears where the user came from", () => {
  open("/diaper/add?childId=abc")
  expect(setDynamicLinkOrigin).toHaveBeenCalledWith("diaperScreen")
  open("/irra")
  expect(setDynamicLinkOrigin).toHaveBeenCalledWith("/irra")
  handleDynamicLinks(`${ORIGIN}/tip`, store, true)
  expect(setNotificationOrigin).toHaveBeenCalledWith("tipDetailScreen")
})
