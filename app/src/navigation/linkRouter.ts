import { setDynamicLinkOrigin, setNotificationOrigin } from "@/analytics/enrichment"
import { getAgeInMonths } from "@/domain/dates"
import { isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"
import type { AppStore } from "@/store/store"

import { CHILD_PROGRESSION_MONTH_BOUNDS, getTargetMonth } from "./childProgression"
import { DYNAMIC_LINKS, type LinkPath, type ParsedDeepLink, parseDeepLink } from "./deepLinks"
import {
  type Destination,
  inChat,
  inHome,
  inSettings,
  inTabs,
  inTherapy,
  inTools,
  toRoute,
} from "./destinations"
import { getFertiTipsHistoryTabs } from "./historyTabs"
import { push } from "./navigate"
import {
  ANONYMOUS_STACK,
  CHAT_STACK,
  COMMON_SCREEN_STACK,
  HOME_STACK,
  JOURNALING_STACK,
  SETTINGS_STACK,
  TAB_NAMES,
  THERAPY_STACK,
} from "./routes"

export const OpenidProviders = { GOOGLE: "google" } as const

interface LinkContext extends ParsedDeepLink {
  kids: Kid[]
  /** The active one. */
  pregnancy?: Pregnancy
  previousRoute?: string
  store: AppStore
}

type Opening = Destination & {
  /** What analytics calls the screen, where it isn't its route name. */
  origin?: string
}

/** Nothing: the link leads nowhere now. False: the app doesn't follow it. */
type Row = (link: LinkContext) => Opening | undefined | false

/** A query without a named item, as campaigns add it, names no item. */
const getItem = ({ lookup }: LinkContext) => (lookup?.includes("=") ? undefined : lookup)

const pick = (params: Record<string, string>, names: string[]) =>
  Object.fromEntries(names.flatMap(name => (params[name] ? [[name, params[name]]] : [])))

const openPost: Row = ({ lookup }) =>
  lookup ? { screen: COMMON_SCREEN_STACK.POST_DETAIL_SCREEN, params: { slug: lookup } } : undefined

const openTip: Row = link => {
  const origin = COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN
  const tipId = getItem(link)
  return tipId
    ? { screen: origin, params: { tipId } }
    : { screen: COMMON_SCREEN_STACK.TIP_REDIRECTION_SCREEN, origin }
}

const openRecipe: Row = link => {
  const recipeId = Number(getItem(link))
  return recipeId
    ? inTools(JOURNALING_STACK.RECIPE_DETAIL_SCREEN, { recipeId })
    : inTools(JOURNALING_STACK.RECIPE_SCREEN)
}

const openWeeklyTip: Row = ({ lookup }) => {
  const origin = HOME_STACK.WEEKLY_ACTIVITIES_SCREEN
  const tipId = Number(lookup)
  return tipId
    ? inHome(origin, { tipId })
    : { ...inHome(HOME_STACK.WEEKLY_TIP_REDIRECTION_SCREEN), origin }
}

const openChildMonth: Row = ({ kids }) => {
  const { min, max } = CHILD_PROGRESSION_MONTH_BOUNDS
  const ages = kids.map(({ birthDay }) => Math.floor(getAgeInMonths(birthDay)))
  const age = ages.find(months => months >= min && months <= max)
  return age === undefined
    ? undefined
    : inHome(HOME_STACK.CHILD_PROGRESSION_SCREEN, { targetMonth: getTargetMonth(age) })
}

const openCycleTips: Row = ({ searchParams: { cn, cp } }) => {
  const origin = HOME_STACK.FERTI_TIP_HISTORY_SCREEN
  if (!cn || !cp) return { ...inHome(HOME_STACK.FERTI_TIP_REDIRECTION_SCREEN), origin }
  const cycle = { cycleNumber: Number(cn), cyclePosition: Number(cp) }
  return inHome(origin, { tabsTArgs: getFertiTipsHistoryTabs(cycle) })
}

const openDiapers: Row = ({ searchParams }) => {
  const childId = Number(searchParams.childId)
  return inTools(JOURNALING_STACK.DIAPER_SCREEN, childId ? { childId } : undefined)
}

const addDiaper: Row = ({ searchParams }) => {
  const childId = Number(searchParams.childId)
  return childId
    ? inTools(JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId })
    : inTools(JOURNALING_STACK.DIAPER_SCREEN)
}

const SLEEP_PROGRAMMES = ["sleep", "sleep_cs"]

/** The sleep programme has two forms; which one is offered is switched remotely. */
const openTherapy: Row = ({ searchParams: { slug }, previousRoute }) => {
  if (!slug) return undefined
  const open = (offered: string) =>
    inTherapy(THERAPY_STACK.LANDING_SCREEN, {
      slug: offered,
      originScreen: previousRoute || "dynamicLinks",
    })
  if (!SLEEP_PROGRAMMES.includes(slug)) return open(slug)
  const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()
  if (!isOn("enableSleepTherapy")) return false
  return open(isOn("sleepTherapyWithConsultation") ? "sleep_cs" : "sleep")
}

const openForm: Row = ({ searchParams: { slug }, store }) => {
  if (!slug) return undefined
  store.dispatch(formRunnerCreators.reset())
  return { screen: COMMON_SCREEN_STACK.DEEP_LINK_FORM_RUNNER, params: { slug } }
}

const providerParams = (redirectUrl: string, purpose: "authorize" | "signup" | "attach") => ({
  redirectUrl,
  provider: OpenidProviders.GOOGLE,
  purpose,
})

const ROWS: Record<Exclude<LinkPath, typeof DYNAMIC_LINKS.APPOINTMENT>, Row> = {
  [DYNAMIC_LINKS.POSTS]: openPost,
  [DYNAMIC_LINKS.SHARE_POST]: openPost,
  [DYNAMIC_LINKS.TIP]: openTip,
  [DYNAMIC_LINKS.FOLDER]: ({ lookup }) =>
    lookup
      ? { screen: COMMON_SCREEN_STACK.FOLDER_SCREEN, params: { folderId: lookup } }
      : undefined,
  [DYNAMIC_LINKS.MASTERCLASS]: ({ lookup }) =>
    lookup
      ? { screen: COMMON_SCREEN_STACK.MASTERCLASS_SCREEN, params: { masterclassId: lookup } }
      : undefined,
  [DYNAMIC_LINKS.GUIDE]: ({ lookup }) =>
    lookup ? { screen: COMMON_SCREEN_STACK.GUIDE_SLIDER, params: { slug: lookup } } : undefined,
  [DYNAMIC_LINKS.RECIPE]: openRecipe,
  [DYNAMIC_LINKS.EXPLORER]: () => inTabs(TAB_NAMES.EXPLORE),
  [DYNAMIC_LINKS.EXPLORER_RECOMMENDATION]: () => ({
    screen: COMMON_SCREEN_STACK.RECOMMENDATION_REDIRECTION_SCREEN,
  }),
  [DYNAMIC_LINKS.FAQ_PREGNANCY]: ({ searchParams }) =>
    inTools(JOURNALING_STACK.FAQ_PREGNANCY, pick(searchParams, ["search", "questionId"])),
  [DYNAMIC_LINKS.FAQ_PURCHASE]: ({ searchParams }) =>
    inTools(JOURNALING_STACK.FAQ_PURCHASE, pick(searchParams, ["search", "categoryId"])),

  [DYNAMIC_LINKS.WEEKLY_TIP]: openWeeklyTip,
  [DYNAMIC_LINKS.CHILD_MONTH_CONTENT]: openChildMonth,
  [DYNAMIC_LINKS.PREGNANCY]: ({ pregnancy }) =>
    pregnancy && { screen: COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN },
  [DYNAMIC_LINKS.PREGNANCY_WEEK_CONTENT]: ({ pregnancy }) =>
    pregnancy && inHome(HOME_STACK.PREGNANCY_PROGRESSION_SCREEN),
  [DYNAMIC_LINKS.FERTITIPS_HISTORY]: openCycleTips,
  [DYNAMIC_LINKS.WRAPS]: ({ searchParams: { type = "" } }) =>
    inHome(HOME_STACK.WRAPS_REDIRECTION_SCREEN, { type }),

  [DYNAMIC_LINKS.JOURNALING]: () => inTabs(TAB_NAMES.JOURNALING),
  [DYNAMIC_LINKS.PREGNANCY_CALENDAR]: () => inTools(JOURNALING_STACK.PREGNANCY_CALENDAR, {}),
  [DYNAMIC_LINKS.CALENDAR]: () => inTools(JOURNALING_STACK.CHILD_CALENDAR),
  [DYNAMIC_LINKS.CHILD_CALENDAR]: () => inTools(JOURNALING_STACK.CHILD_CALENDAR),
  [DYNAMIC_LINKS.CHILD_SLEEP]: () => inTools(JOURNALING_STACK.SLEEP_SCREEN),
  [DYNAMIC_LINKS.CHILD_FEED]: () => inTools(JOURNALING_STACK.CHILD_FEED_SCREEN),
  [DYNAMIC_LINKS.DIAPER]: openDiapers,
  [DYNAMIC_LINKS.DIAPER_ADD]: addDiaper,
  [DYNAMIC_LINKS.KID_GROWTH]: () => inTools(JOURNALING_STACK.KID_GROWTH_SCREEN),
  [DYNAMIC_LINKS.BELLY]: ({ pregnancy }) =>
    inTools(JOURNALING_STACK.BELLY_SCREEN, { initialTabIndex: pregnancy?.elapsedMonths }),
  [DYNAMIC_LINKS.MY_WEIGHT]: () => inTools(JOURNALING_STACK.MY_WEIGHT_SCREEN),
  [DYNAMIC_LINKS.TODO]: () => inTools(JOURNALING_STACK.TODO_SCREEN),
  [DYNAMIC_LINKS.FERTILITY]: () => inTools(JOURNALING_STACK.FERTILITY_SCREEN),
  [DYNAMIC_LINKS.FERTILITY_SETTINGS]: () => inTools(JOURNALING_STACK.FERTILITY_PARAMETER_SCREEN),
  [DYNAMIC_LINKS.FERTILITY_INPUT]: () => inTools(JOURNALING_STACK.ADD_CYCLE_SCREEN),
  [DYNAMIC_LINKS.DIVERSIFICATION_HOME]: () =>
    inTools(JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN),

  [DYNAMIC_LINKS.CHAT_SCREEN]: () => inTabs(TAB_NAMES.CHAT),
  [DYNAMIC_LINKS.AI_CHAT]: ({ pathname }) => ({
    ...inChat(CHAT_STACK.ROOM_LIST_AI_SCREEN),
    origin: pathname,
  }),
  [DYNAMIC_LINKS.CHAT_SATISFACTION]: ({ searchParams: { subjectId } }) =>
    subjectId
      ? inChat(CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN, { subjectId: Number(subjectId) })
      : undefined,

  [DYNAMIC_LINKS.THERAPY_LANDING]: openTherapy,
  [DYNAMIC_LINKS.THERAPY_DETAIL]: ({ searchParams: { slug, itemId } }) =>
    slug && itemId
      ? inTherapy(THERAPY_STACK.REDIRECTION_SCREEN, { slug, therapyItemId: itemId })
      : undefined,
  [DYNAMIC_LINKS.CHAT]: ({ searchParams: { threadId } }) =>
    threadId ? inTherapy(THERAPY_STACK.COMMUNITY_CHAT_SCREEN, { threadId }) : undefined,
  [DYNAMIC_LINKS.FORM]: ({ searchParams: { slug } }) =>
    slug ? inTherapy(THERAPY_STACK.FORM_RUNNER_SCREEN, { slug }) : undefined,

  [DYNAMIC_LINKS.SHARE_ACCOUNT]: () => inSettings(SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN),
  [DYNAMIC_LINKS.NOTIFICATION_SETTINGS]: () => inSettings(SETTINGS_STACK.NOTIFICATIONS),
  [DYNAMIC_LINKS.INVITATION]: ({ lookup }) =>
    lookup
      ? inSettings(SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN, {
          qrCodeInvite: decodeURIComponent(lookup),
          from: TAB_NAMES.HOME,
        })
      : undefined,
  [DYNAMIC_LINKS.OPENID_SIGNIN]: ({ urlString }) => ({
    screen: ANONYMOUS_STACK.OPENID_SIGNIN,
    params: providerParams(urlString, "authorize"),
  }),
  [DYNAMIC_LINKS.OPENID_SIGNUP]: ({ urlString }) => ({
    screen: ANONYMOUS_STACK.OPENID_SIGNIN,
    params: providerParams(urlString, "signup"),
  }),
  [DYNAMIC_LINKS.OPENID_ATTACH]: ({ urlString }) =>
    inSettings(SETTINGS_STACK.OPENID_SIGNIN, providerParams(urlString, "attach")),
  [DYNAMIC_LINKS.FORM_RUNNER]: openForm,
}

const getContext = (store: AppStore) => {
  const { routes, user } = store.getState()
  const { kids = [], pregnancy } = user.data
  return {
    store,
    kids,
    previousRoute: routes.previousRoute,
    pregnancy: isPregnancy(pregnancy) && pregnancy.active ? pregnancy : undefined,
  }
}

/** Opens the screen that a link names. Answers false for a link that the app doesn't follow. */
export const handleDynamicLinks = (link: string, store: AppStore, isNotification = false) => {
  try {
    const parsed = parseDeepLink(link)
    if (!parsed || parsed.pathname === DYNAMIC_LINKS.APPOINTMENT) return false
    const opening = ROWS[parsed.pathname]({ ...parsed, ...getContext(store) })
    if (!opening) return opening !== false
    const { origin = opening.screen, ...destination } = opening
    if (isNotification) setNotificationOrigin(origin)
    else setDynamicLinkOrigin(origin)
    push(...toRoute(destination))
    return true
  } catch {
    return false
  }
}

/** These end a sign-in that the user began with a provider: nobody begins one in a text. */
const SIGN_IN_LINKS: string[] = [
  DYNAMIC_LINKS.OPENID_SIGNIN,
  DYNAMIC_LINKS.OPENID_SIGNUP,
  DYNAMIC_LINKS.OPENID_ATTACH,
]

/** The same for a link in a text, which anybody can have written. */
export const handleWrittenLink = (link: string, store: AppStore) =>
  SIGN_IN_LINKS.includes(parseDeepLink(link)?.pathname ?? "") || handleDynamicLinks(link, store)
