/*
 * Decides which screen a link opens and opens it. parseDeepLink supplies path and parameters,
 * findRow picks a tool or a row of the table, and the row turns the link and the user's data into
 * a destination. That is reported to analytics as the origin and then pushed. Rows choose the
 * destination but don't navigate themselves, so one place handles the reporting, the opening and
 * the errors.
 */
import { setDynamicLinkOrigin, setNotificationOrigin } from "@/analytics/enrichment"
import { getAgeInMonths } from "@/domain/dates"
import { type AppUser, isPregnancy } from "@/domain/user"
import { formRunnerCreators } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"
import type { AppStore } from "@/store/store"

import { CHILD_PROGRESSION_MONTH_BOUNDS } from "./childProgression"
import { DYNAMIC_LINKS, type LinkPath, type ParsedDeepLink, parseDeepLink } from "./deepLinks"
import { type Destination, toRoute } from "./destinations"
import { push } from "./navigate"
import { PLACES } from "./places"
import { COMMON_SCREEN_STACK, HOME_STACK } from "./routes"
import { findToolByLink } from "./toolRegistry"

export const OpenidProviders = { GOOGLE: "google" } as const

interface LinkContext extends ParsedDeepLink {
  user: AppUser
  previousRoute?: string
  store: AppStore
}

type Opening = Destination & {
  /** The name of the screen in analytics, where it isn't the route's. */
  origin?: string
}

/** Undefined: the link leads nowhere at the moment. False: the app doesn't follow such links. */
type Row = (link: LinkContext) => Opening | undefined | false

/** The item that a link names. A lookup with "=" is only the query of a campaign. */
const getItem = ({ lookup }: LinkContext) => (lookup?.includes("=") ? undefined : lookup)

/**
 * Keeps the named parameters that have a value; absent and empty ones get no key at all.
 */
const pick = (params: Record<string, string>, names: string[]) =>
  Object.fromEntries(names.flatMap(name => (params[name] ? [[name, params[name]]] : [])))

/**
 * Text that is no number, a missing parameter and 0 all become undefined.
 */
const getChildId = ({ searchParams }: LinkContext) => Number(searchParams.childId) || undefined

const isPregnant = ({ user: { pregnancy } }: LinkContext) =>
  isPregnancy(pregnancy) && !!pregnancy.active

/** For links that lead to one item. */
const openItem =
  (toPlace: (item: string) => Destination): Row =>
  ({ lookup }) =>
    lookup ? toPlace(lookup) : undefined

/**
 * Without an item, today's tip opens by way of a redirection screen, so the origin names the
 * detail screen to keep analytics alike for both cases. /tip?fbclid=x takes this way, since its
 * lookup "fbclid=x" is dropped by getItem.
 */
const openTip: Row = link => {
  const origin = COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN
  const tipId = getItem(link)
  return tipId ? PLACES.tip(tipId) : { ...PLACES.todaysTip, origin }
}

/**
 * A missing or non-numeric id becomes NaN and leads to the list of recipes.
 */
const openRecipe: Row = link => {
  const recipeId = Number(getItem(link))
  return recipeId ? PLACES.recipe(recipeId) : PLACES.recipes
}

/**
 * The lookup needs no getItem here: text such as "fbclid=x" becomes NaN and falls through to this
 * week's activity, as 0 does.
 */
const openWeeklyTip: Row = ({ lookup }) => {
  const origin = HOME_STACK.WEEKLY_ACTIVITIES_SCREEN
  const tipId = Number(lookup)
  return tipId ? PLACES.activity(tipId) : { ...PLACES.thisWeeksActivity, origin }
}

const openChildMonth: Row = ({ user: { kids = [] } }) => {
  const { min, max } = CHILD_PROGRESSION_MONTH_BOUNDS
  // Rounded down to full months before the comparison, so a child stays in the last month of the
  // range until that month is over.
  const ages = kids.map(({ birthDay }) => Math.floor(getAgeInMonths(birthDay)))
  // With several children in the range, the first in the order of the user's data wins.
  const age = ages.find(months => months >= min && months <= max)
  // Compared with undefined because an age of 0 months would count as false.
  return age === undefined ? undefined : PLACES.childMonth(age)
}

/**
 * Both numbers are needed. A link with cn=3 alone opens this week's tip, as one without numbers
 * does.
 */
const openCycleTips: Row = ({ searchParams: { cn, cp } }) =>
  cn && cp
    ? PLACES.cycleTips({ cycleNumber: Number(cn), cyclePosition: Number(cp) })
    : { ...PLACES.thisWeeksCycleTip, origin: HOME_STACK.FERTI_TIP_HISTORY_SCREEN }

const SLEEP_PROGRAMMES = ["sleep", "sleep_cs"]

/** The sleep programme has two versions; a remote switch says which one is offered. */
const openTherapy: Row = ({ searchParams: { slug }, previousRoute }) => {
  if (!slug) return undefined
  const open = (offered: string) => PLACES.programme(offered, previousRoute || "dynamicLinks")
  // Other programmes skip the switches and open under the slug of the link.
  if (!SLEEP_PROGRAMMES.includes(slug)) return open(slug)
  const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()
  // False rather than undefined, so the caller learns that the link wasn't followed.
  if (!isOn("enableSleepTherapy")) return false
  return open(isOn("sleepTherapyWithConsultation") ? "sleep_cs" : "sleep")
}

const openForm: Row = ({ searchParams: { slug }, store }) => {
  if (!slug) return undefined
  // The store may still hold the start of an earlier questionnaire, so it is emptied before the
  // screen opens. This comes after the slug check: a link without one leaves a running
  // questionnaire alone.
  store.dispatch(formRunnerCreators.reset())
  return PLACES.questionnaire(slug)
}

const providerParams = <Purpose extends string>(redirectUrl: string, purpose: Purpose) => ({
  redirectUrl,
  provider: OpenidProviders.GOOGLE,
  purpose,
})

/**
 * The type demands a row for each fixed path but the appointment one, which the parser knows and
 * findRow doesn't find, so such links answer false. Rows return undefined when a parameter they
 * can't do without is missing.
 */
const ROWS: Record<Exclude<LinkPath, typeof DYNAMIC_LINKS.APPOINTMENT>, Row> = {
  [DYNAMIC_LINKS.POSTS]: openItem(PLACES.article),
  [DYNAMIC_LINKS.SHARE_POST]: openItem(PLACES.article),
  [DYNAMIC_LINKS.TIP]: openTip,
  [DYNAMIC_LINKS.FOLDER]: openItem(PLACES.folder),
  [DYNAMIC_LINKS.MASTERCLASS]: openItem(PLACES.masterclass),
  [DYNAMIC_LINKS.GUIDE]: openItem(PLACES.guide),
  [DYNAMIC_LINKS.RECIPE]: openRecipe,
  [DYNAMIC_LINKS.EXPLORER]: () => PLACES.explorer,
  [DYNAMIC_LINKS.EXPLORER_RECOMMENDATION]: () => PLACES.recommendations,
  [DYNAMIC_LINKS.FAQ_PREGNANCY]: ({ searchParams }) =>
    PLACES.pregnancyQuestions(pick(searchParams, ["search", "questionId"])),
  [DYNAMIC_LINKS.FAQ_PURCHASE]: ({ searchParams }) =>
    PLACES.purchaseQuestions(pick(searchParams, ["search", "categoryId"])),

  [DYNAMIC_LINKS.WEEKLY_TIP]: openWeeklyTip,
  [DYNAMIC_LINKS.CHILD_MONTH_CONTENT]: openChildMonth,
  [DYNAMIC_LINKS.PREGNANCY]: link => (isPregnant(link) ? PLACES.pregnancy : undefined),
  [DYNAMIC_LINKS.PREGNANCY_WEEK_CONTENT]: link =>
    isPregnant(link) ? PLACES.pregnancyWeek : undefined,
  [DYNAMIC_LINKS.FERTITIPS_HISTORY]: openCycleTips,
  [DYNAMIC_LINKS.WRAPS]: ({ searchParams: { type = "" } }) => PLACES.wraps(type),

  [DYNAMIC_LINKS.JOURNALING]: () => PLACES.tools,
  [DYNAMIC_LINKS.DIAPER_ADD]: link => PLACES.newDiaper(getChildId(link)),
  [DYNAMIC_LINKS.FERTILITY_SETTINGS]: () => PLACES.cycleSettings,
  [DYNAMIC_LINKS.FERTILITY_INPUT]: () => PLACES.newCycle,

  [DYNAMIC_LINKS.CHAT_SCREEN]: () => PLACES.chat,
  // Reports the path as origin instead of the screen's name.
  [DYNAMIC_LINKS.AI_CHAT]: ({ pathname }) => ({ ...PLACES.assistant, origin: pathname }),
  [DYNAMIC_LINKS.CHAT_SATISFACTION]: ({ searchParams: { subjectId } }) =>
    subjectId ? PLACES.satisfaction(Number(subjectId)) : undefined,

  [DYNAMIC_LINKS.THERAPY_LANDING]: openTherapy,
  [DYNAMIC_LINKS.THERAPY_DETAIL]: ({ searchParams: { slug, itemId } }) =>
    slug && itemId ? PLACES.programmeItem(slug, itemId) : undefined,
  [DYNAMIC_LINKS.CHAT]: ({ searchParams: { threadId } }) =>
    threadId ? PLACES.communityChat(threadId) : undefined,
  [DYNAMIC_LINKS.FORM]: ({ searchParams: { slug } }) =>
    slug ? PLACES.programmeForm(slug) : undefined,
  [DYNAMIC_LINKS.FORM_RUNNER]: openForm,

  [DYNAMIC_LINKS.SHARE_ACCOUNT]: () => PLACES.familyAccount,
  [DYNAMIC_LINKS.NOTIFICATION_SETTINGS]: () => PLACES.notificationSettings,
  [DYNAMIC_LINKS.INVITATION]: openItem(lookup => PLACES.invitation(decodeURIComponent(lookup))),
  // The provider screens get the whole address, with the query that the provider added. For a
  // nested link this is the inner address.
  [DYNAMIC_LINKS.OPENID_SIGNIN]: ({ urlString }) =>
    PLACES.providerSignIn(providerParams(urlString, "authorize")),
  [DYNAMIC_LINKS.OPENID_SIGNUP]: ({ urlString }) =>
    PLACES.providerSignIn(providerParams(urlString, "signup")),
  [DYNAMIC_LINKS.OPENID_ATTACH]: ({ urlString }) =>
    PLACES.providerAttachment(providerParams(urlString, "attach")),
}

const findRow = (pathname: string): Row | undefined => {
  // Tools come first, so a tool whose link name equals a fixed path would win over its row. Link
  // names carry no leading slash.
  const tool = findToolByLink(pathname.slice(1))
  if (tool) return link => PLACES.tool(tool, link.user, { childId: getChildId(link) })
  return Object.entries(ROWS).find(([path]) => path === pathname)?.[1]
}

/** Opens the screen that a link leads to. Returns false for a link that the app doesn't follow. */
export const handleDynamicLinks = (link: string, store: AppStore, isNotification = false) => {
  try {
    const parsed = parseDeepLink(link)
    const open = parsed && findRow(parsed.pathname)
    if (!open) return false
    // Read at the moment of opening, so a link that waited sees the current family and route.
    const { routes, user } = store.getState()
    const opening = open({
      ...parsed,
      store,
      user: user.data,
      previousRoute: routes.previousRoute,
    })
    // Undefined gives true and false gives false; neither pushes a screen or sets an origin.
    if (!opening) return opening !== false
    // A row's own origin goes before the screen's name and is kept out of the destination.
    const { origin = opening.screen, ...destination } = opening
    if (isNotification) setNotificationOrigin(origin)
    else setDynamicLinkOrigin(origin)
    push(...toRoute(destination))
    return true
  } catch {
    // Also reached when a row throws, for instance when an invitation's lookup has a broken
    // percent code.
    return false
  }
}

/** Links that finish a sign-in with a provider, which can't have begun in a text. */
const SIGN_IN_LINKS: string[] = [
  DYNAMIC_LINKS.OPENID_SIGNIN,
  DYNAMIC_LINKS.OPENID_SIGNUP,
  DYNAMIC_LINKS.OPENID_ATTACH,
]

/** Like `handleDynamicLinks`, for a link in a text, which anybody can have written. */
export const handleWrittenLink = (link: string, store: AppStore) =>
  SIGN_IN_LINKS.includes(parseDeepLink(link)?.pathname ?? "") || handleDynamicLinks(link, store)
